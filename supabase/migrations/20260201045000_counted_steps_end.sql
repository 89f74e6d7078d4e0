-- A step can come again as long as the device that sent it hasn't heard the answer. After two months nobody waits.
create or replace function public.is_repeated_step(p_counter text) returns boolean
language plpgsql set search_path = '' as $$
declare
  v_step text := nullif(current_setting('request.headers', true), '')::jsonb ->> 'x-step-id';
begin
  if v_step is null or auth.uid() is null then
    return false;
  end if;
  delete from public.user_counted_steps s
    where s.user_id = auth.uid() and s.created_at < now() - interval '60 days' and s.step_id <> v_step;
  insert into public.user_counted_steps (user_id, counter, step_id) values (auth.uid(), p_counter, v_step)
    on conflict do nothing;
  return not found;
end $$;
