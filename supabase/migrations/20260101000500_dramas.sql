-- Dramas, how far a learner has come in them, and the path on the home screen that leads through them.

-- Dramas -------------------------------------------------------------------

-- `runtime` is the whole story as the player reads it. Clients get it from the functions below, one drama at a time.
create table public.dramas (
  id text primary key default gen_random_uuid()::text,
  title text not null,
  title_i18n jsonb not null default '{}',
  description text,
  description_i18n jsonb not null default '{}',
  poster_url text,
  availability_status text not null,
  is_story_visible boolean not null default true,
  story_category_id text,
  story_category_label text,
  story_level integer,
  display_order integer not null,
  runtime jsonb,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create trigger touch_updated_at before update on public.dramas
  for each row execute function public.touch_updated_at();
alter table public.dramas enable row level security;

create table public.drama_episodes (
  id text primary key default gen_random_uuid()::text,
  drama_id text not null references public.dramas (id) on delete cascade,
  title text,
  title_i18n jsonb not null default '{}',
  description text,
  description_i18n jsonb not null default '{}',
  display_order integer not null,
  availability_status text not null,
  requires_previous_completion boolean not null default false,
  thumbnail_url text,
  intro_thumbnail_url text,
  outro_thumbnail_url text,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index drama_episodes_drama_idx on public.drama_episodes (drama_id, display_order);
create trigger touch_updated_at before update on public.drama_episodes
  for each row execute function public.touch_updated_at();
alter table public.drama_episodes enable row level security;
grant select on public.drama_episodes to anon, authenticated;
create policy "everybody reads" on public.drama_episodes for select to anon, authenticated using (true);

create table public.drama_episode_learning_items (
  id text primary key default gen_random_uuid()::text,
  episode_id text not null references public.drama_episodes (id) on delete cascade,
  learning_item_id text not null,
  word_media_key text,
  status text not null default 'approved',
  created_at timestamptz not null default now()
);
create index drama_episode_learning_items_item_idx on public.drama_episode_learning_items (learning_item_id);
create index drama_episode_learning_items_episode_idx on public.drama_episode_learning_items (episode_id);
alter table public.drama_episode_learning_items enable row level security;
grant select on public.drama_episode_learning_items to anon, authenticated;
create policy "everybody reads" on public.drama_episode_learning_items for select to anon, authenticated
  using (true);

create function public.get_published_drama_runtime(p_drama_id text) returns jsonb
language sql stable security definer set search_path = '' as $$
  select d.runtime from public.dramas d where d.id = p_drama_id;
$$;
grant execute on function public.get_published_drama_runtime to anon, authenticated;

create function public.get_published_drama_runtime_for_episode(p_episode_id text) returns jsonb
language sql stable security definer set search_path = '' as $$
  select d.runtime from public.drama_episodes e join public.dramas d on d.id = e.drama_id
  where e.id = p_episode_id;
$$;
grant execute on function public.get_published_drama_runtime_for_episode to anon, authenticated;

create function public.get_published_drama_runtime_for_segment(p_drama_id text, p_segment_id text) returns jsonb
language sql stable security definer set search_path = '' as $$
  select d.runtime from public.dramas d
  where d.id = p_drama_id and exists (
    select 1 from jsonb_path_query(d.runtime, '$.segments[*].segmentKey') as k (value)
    where k.value = to_jsonb(p_segment_id));
$$;
grant execute on function public.get_published_drama_runtime_for_segment to anon, authenticated;

create function public.get_drama_review_word_media_keys(p_learning_item_ids text[])
returns table (word_media_key text)
language plpgsql stable security definer set search_path = '' as $$
#variable_conflict use_column
begin
  perform public.require_short_list(p_learning_item_ids);
  return query
    select i.word_media_key
    from unnest(p_learning_item_ids) with ordinality as asked (id, place)
    join public.drama_episode_learning_items i on i.learning_item_id = asked.id
    where i.status <> 'rejected' and i.word_media_key is not null
    group by i.word_media_key
    order by min(asked.place), i.word_media_key;
end $$;
grant execute on function public.get_drama_review_word_media_keys to anon, authenticated;

create function public.get_drama_episode_review_word_media_keys(p_episode_id text)
returns table (word_media_key text)
language sql stable security definer set search_path = '' as $$
  select i.word_media_key from public.drama_episode_learning_items i
  where i.episode_id = p_episode_id and i.status <> 'rejected' and i.word_media_key is not null
  order by i.created_at, i.id;
$$;
grant execute on function public.get_drama_episode_review_word_media_keys to anon, authenticated;

-- Progress -----------------------------------------------------------------

create table public.user_drama_episode_progress (
  user_id uuid not null references auth.users (id) on delete cascade,
  episode_id text not null,
  drama_id text,
  status text not null,
  terminal_route_status text,
  next_episode_id text,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  primary key (user_id, episode_id),
  constraint text_length check (greatest(char_length(episode_id), char_length(drama_id), char_length(status),
    char_length(terminal_route_status), char_length(next_episode_id)) <= 500)
);
create trigger touch_updated_at before update on public.user_drama_episode_progress
  for each row execute function public.touch_updated_at();
alter table public.user_drama_episode_progress enable row level security;
grant select on public.user_drama_episode_progress to anon, authenticated;
create policy "own rows: select" on public.user_drama_episode_progress for select to anon, authenticated
  using (user_id = (select auth.uid()));

-- Dramas without episodes of their own, which are finished as a whole.
create table public.user_drama_progress (
  user_id uuid not null references auth.users (id) on delete cascade,
  drama_id text not null,
  completed_at timestamptz not null default now(),
  primary key (user_id, drama_id),
  constraint text_length check (char_length(drama_id) <= 500)
);
alter table public.user_drama_progress enable row level security;

create function public.list_available_drama_catalog() returns jsonb
language sql stable security definer set search_path = '' as $$
  with episodes as (
    select e.*, p.episode_id is not null as is_completed, p.updated_at as viewed_at,
      d.availability_status = 'published' and e.availability_status = 'published'
        -- What is finished stays open, also behind an episode that came later.
        and (not e.requires_previous_completion or p.episode_id is not null
          or coalesce(lag(p.episode_id) over previous is not null, false)
          or row_number() over previous = 1) as is_playable
    from public.drama_episodes e
    join public.dramas d on d.id = e.drama_id
    left join public.user_drama_episode_progress p
      on p.episode_id = e.id and p.user_id = auth.uid() and p.status = 'completed'
    window previous as (partition by e.drama_id order by e.display_order, e.id)
  )
  select coalesce(jsonb_agg(jsonb_build_object(
    'dramaId', d.id,
    'title', d.title,
    'titleI18n', d.title_i18n,
    'description', d.description,
    'descriptionI18n', d.description_i18n,
    'posterUrl', d.poster_url,
    'availabilityStatus', d.availability_status,
    'isStoryVisible', d.is_story_visible,
    'storyCategoryId', d.story_category_id,
    'storyCategoryLabel', d.story_category_label,
    'storyLevel', d.story_level,
    'episodes', coalesce((
      select jsonb_agg(jsonb_build_object(
        'episodeId', e.id,
        'title', e.title,
        'titleI18n', e.title_i18n,
        'description', e.description,
        'descriptionI18n', e.description_i18n,
        'displayOrder', e.display_order,
        'availabilityStatus', e.availability_status,
        'accessStatus', case when e.is_playable then 'playable' else 'locked' end,
        'isPlayable', e.is_playable,
        'requiresPreviousCompletion', e.requires_previous_completion,
        'isCompleted', e.is_completed,
        'lastViewedAt', e.viewed_at,
        'thumbnailUrl', e.thumbnail_url,
        'introThumbnailUrl', e.intro_thumbnail_url,
        'outroThumbnailUrl', e.outro_thumbnail_url
      ) order by e.display_order, e.id)
      from episodes e where e.drama_id = d.id), '[]'::jsonb)
  ) order by d.display_order, d.id), '[]'::jsonb)
  from public.dramas d;
$$;
grant execute on function public.list_available_drama_catalog to anon, authenticated;

create function public.is_drama_completed(p_user_id uuid, p_drama_id text) returns boolean
language sql stable set search_path = '' as $$
  select exists (
    select 1 from public.user_drama_episode_progress p join public.drama_episodes e on e.id = p.episode_id
    where p.user_id = p_user_id and e.drama_id = p_drama_id and p.terminal_route_status = 'complete'
  ) or coalesce((
    select bool_and(exists (
      select 1 from public.user_drama_episode_progress p
      where p.user_id = p_user_id and p.episode_id = e.id and p.status = 'completed'))
    from public.drama_episodes e where e.drama_id = p_drama_id and e.availability_status = 'published'
  ), false);
$$;

-- Called at an episode's end and after its flash cards. The day counts through `record_ending`.
create function public.mark_drama_episode_completed(
  p_episode_id text, p_terminal_route_status text default null, p_next_episode_id text default null
) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
  v_drama text;
begin
  select e.drama_id into v_drama from public.drama_episodes e where e.id = p_episode_id;
  if not found then
    raise exception 'Drama episode not found';
  end if;
  if v_user is null then
    return jsonb_build_object('episodeCompleted', false, 'dramaCompleted', false,
      'dramaId', v_drama, 'episodeId', p_episode_id);
  end if;
  insert into public.user_drama_episode_progress as p
    (user_id, episode_id, drama_id, status, terminal_route_status, next_episode_id, completed_at)
    values (v_user, p_episode_id, v_drama, 'completed', p_terminal_route_status, p_next_episode_id,
      public.step_time())
    on conflict (user_id, episode_id) do update set
      status = 'completed',
      drama_id = excluded.drama_id,
      terminal_route_status = coalesce(excluded.terminal_route_status, p.terminal_route_status),
      next_episode_id = case when excluded.terminal_route_status is null
        then p.next_episode_id else excluded.next_episode_id end,
      completed_at = least(p.completed_at, excluded.completed_at);
  return jsonb_build_object('episodeCompleted', true,
    'dramaCompleted', public.is_drama_completed(v_user, v_drama),
    'dramaId', v_drama, 'episodeId', p_episode_id);
end $$;
grant execute on function public.mark_drama_episode_completed to anon, authenticated;

create function public.mark_legacy_drama_completed(p_drama_id text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
begin
  if not exists (select 1 from public.dramas d where d.id = p_drama_id) then
    raise exception 'Drama not found';
  end if;
  if v_user is not null then
    insert into public.user_drama_progress (user_id, drama_id, completed_at)
      values (v_user, p_drama_id, public.step_time())
      on conflict do nothing;
  end if;
  return jsonb_build_object('episodeCompleted', v_user is not null, 'dramaCompleted', v_user is not null,
    'dramaId', p_drama_id, 'episodeId', null);
end $$;
grant execute on function public.mark_legacy_drama_completed to authenticated;

-- Home learning path -------------------------------------------------------

create table public.home_learning_paths (
  id text primary key default gen_random_uuid()::text,
  path_key text not null,
  status text not null default 'draft' check (status in ('published', 'draft'))
);
create unique index home_learning_paths_published_idx
  on public.home_learning_paths (path_key) where status = 'published';
alter table public.home_learning_paths enable row level security;
grant select on public.home_learning_paths to anon, authenticated;
create policy "everybody reads" on public.home_learning_paths for select to anon, authenticated using (true);

create table public.home_learning_path_units (
  id text primary key default gen_random_uuid()::text,
  path_id text not null references public.home_learning_paths (id) on delete cascade,
  sort_order integer not null check (sort_order > 0),
  title text,
  title_i18n jsonb,
  tone text check (tone in ('coral', 'teal', 'gold', 'pink', 'purple', 'gray')),
  unique (path_id, sort_order) deferrable initially immediate
);
alter table public.home_learning_path_units enable row level security;
grant select on public.home_learning_path_units to anon, authenticated;
create policy "everybody reads" on public.home_learning_path_units for select to anon, authenticated using (true);

create table public.home_learning_path_nodes (
  id text primary key default gen_random_uuid()::text,
  path_id text not null references public.home_learning_paths (id) on delete cascade,
  unit_id text references public.home_learning_path_units (id) on delete cascade,
  kind text not null check (kind in ('story', 'voca', 'flash_card')),
  sort_order integer not null,
  tone text check (tone in ('coral', 'teal', 'gold', 'pink', 'purple', 'gray')),
  story_drama_id text,
  story_episode_id text,
  -- A word set is finished under this number, wherever it stands by now. Without one, its place among the sets counts.
  set_number integer,
  is_published boolean not null default true,
  unique (path_id, sort_order) deferrable initially immediate,
  unique (path_id, set_number) deferrable initially immediate
);
alter table public.home_learning_path_nodes enable row level security;
grant select on public.home_learning_path_nodes to anon, authenticated;
create policy "everybody reads" on public.home_learning_path_nodes for select to anon, authenticated using (true);

-- The part of the path that a learner of a level works through.
create table public.home_learning_path_level_windows (
  path_id text not null references public.home_learning_paths (id) on delete cascade,
  korean_level text not null
    check (korean_level in ('absolute_beginner', 'beginner', 'elementary', 'intermediate')),
  start_unit_order integer,
  end_unit_order integer,
  start_sort_order integer,
  end_sort_order integer,
  primary key (path_id, korean_level)
);
alter table public.home_learning_path_level_windows enable row level security;
grant select on public.home_learning_path_level_windows to anon, authenticated;
create policy "everybody reads" on public.home_learning_path_level_windows for select to anon, authenticated
  using (true);

create table public.home_learning_path_voca_items (
  node_id text not null references public.home_learning_path_nodes (id) on delete cascade,
  word_media_key text not null references public.word_media (storage_key) on delete cascade,
  sort_order integer not null,
  primary key (node_id, word_media_key)
);
alter table public.home_learning_path_voca_items enable row level security;
grant select on public.home_learning_path_voca_items to anon, authenticated;
create policy "everybody reads" on public.home_learning_path_voca_items for select to anon, authenticated
  using (true);
