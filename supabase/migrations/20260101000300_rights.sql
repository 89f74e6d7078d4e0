-- Who may read and write what. Row security is on for every table; table rights name the operations.

-- Every table with the column moves its own time of change.
do $$
declare
  t text;
begin
  for t in
    select c.table_name from information_schema.columns c
    join information_schema.tables b using (table_schema, table_name)
    where c.table_schema = 'public' and c.column_name = 'updated_at' and b.table_type = 'BASE TABLE'
  loop
    execute format(
      'create trigger touch_updated_at before update on public.%I
       for each row execute function public.touch_updated_at()', t);
  end loop;
end $$;

-- Start from nothing: a table that is not named below can be reached by procedures and functions only.
do $$
declare
  t text;
begin
  for t in select tablename from pg_tables where schemaname = 'public' loop
    execute format('alter table public.%I enable row level security', t);
    execute format('revoke all on public.%I from anon, authenticated', t);
    execute format('grant all on public.%I to service_role', t);
  end loop;
end $$;

-- Content: everybody reads, nobody writes.
do $$
declare
  t text;
begin
  foreach t in array array[
    'characters', 'course_categories', 'course_subcategories', 'tags', 'video_simulations', 'courses',
    'episode_conversations', 'scenes', 'scene_phases', 'word_media', 'course_item_vocabulary',
    'video_subtitles', 'lessons', 'lesson_videos', 'drama_episodes', 'drama_episode_learning_items',
    'home_learning_paths', 'home_learning_path_units', 'home_learning_path_nodes',
    'home_learning_path_level_windows', 'home_learning_path_voca_items', 'scene_chat_entrypoint_cards',
    'episode_chat_sessions', 'episode_chat_session_events', 'episode_chat_session_event_locales',
    'app_settings'
  ] loop
    execute format('grant select on public.%I to anon, authenticated', t);
    execute format('create policy "everybody reads" on public.%I for select to anon, authenticated using (true)', t);
  end loop;
end $$;

-- A learner's own rows. Both roles hold the table rights, so that clean-up which arrives after the end of
-- a session changes nothing instead of failing.
do $$
declare
  entry record;
  operation text;
begin
  for entry in select * from (values
    ('user_profiles', 'id', 'select, update'),
    ('user_character_unlock_grants', 'user_id', 'select, insert'),
    ('user_scene_chat_session_state', 'user_id', 'select'),
    ('user_episode_chat_session_state', 'user_id', 'select'),
    ('user_content_progress', 'user_id', 'select, insert, update, delete'),
    ('user_drama_episode_progress', 'user_id', 'select'),
    ('user_reviews', 'user_id', 'select, insert, delete'),
    ('user_alphabet_progress', 'user_id', 'select'),
    ('user_daily_activities', 'user_id', 'select, insert'),
    ('episode_chat_voip_push_tokens', 'user_id', 'select, update'),
    ('conversation_sessions', 'user_id', 'select, insert, update'),
    ('onboarding_progress', 'user_id', 'select'),
    ('native_feedback_requests', 'user_id', 'select, insert, update')
  ) as own (table_name, owner_column, operations) loop
    execute format('grant %s on public.%I to anon, authenticated', entry.operations, entry.table_name);
    foreach operation in array string_to_array(entry.operations, ', ') loop
      execute format(
        'create policy %I on public.%I for %s to anon, authenticated %s',
        'own rows: ' || operation, entry.table_name, operation,
        case operation
          when 'insert' then format('with check (%I = (select auth.uid()))', entry.owner_column)
          when 'update' then format('using (%1$I = (select auth.uid())) with check (%1$I = (select auth.uid()))',
            entry.owner_column)
          else format('using (%I = (select auth.uid()))', entry.owner_column)
        end);
    end loop;
  end loop;
end $$;

-- A call that nobody took stops being open after an hour.
grant select on public.episode_chat_call_schedules to anon, authenticated;
create policy "own calls, open ones for an hour" on public.episode_chat_call_schedules
  for select to anon, authenticated
  using (
    user_id = (select auth.uid())
    and (status not in ('scheduled', 'ringing') or scheduled_at > now() - interval '60 minutes')
  );

-- Reviewers are people with an address: shown to accounts only.
grant select on public.natives to anon, authenticated;
create policy "accounts read" on public.natives for select to authenticated using (true);

-- A review of a recording is seen by the learner who asked for it and by the reviewer who wrote it.
grant select, insert on public.native_feedback_responses to anon, authenticated;
create policy "own requests and own reviews" on public.native_feedback_responses
  for select to anon, authenticated
  using (
    reviewer_id = (select auth.uid())
    or exists (
      select 1 from public.native_feedback_requests r
      where r.id = request_id and r.user_id = (select auth.uid())
    )
  );
create policy "reviewers answer" on public.native_feedback_responses
  for insert to anon, authenticated with check (reviewer_id = (select auth.uid()));
