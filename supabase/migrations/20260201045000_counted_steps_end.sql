-- A step can come again as long as the device that sent it hasn't heard the answer. After two months nobody waits.
-- Ids that another write is just taking out are left to it: two writes that waited for each other would fail.
create or replace function public.is_repeated_step(p_counter text) returns boolean
language plpgsql set search_path = '' as $$
declare
  v_step text := nullif(current_setting('request.headers', true), '')::jsonb ->> 'x-step-id';
begin
  if v_step is null or auth.uid() is null then
    return false;
  end if;
  delete from public.user_counted_steps s
    using (
      select o.counter, o.step_id from public.user_counted_steps o
      where o.user_id = auth.uid() and o.created_at < now() - interval '60 days' and o.step_id <> v_step
      for update skip locked
    ) as old
    where s.user_id = auth.uid() and s.counter = old.counter and s.step_id = old.step_id;
  insert into public.user_counted_steps (user_id, counter, step_id) values (auth.uid(), p_counter, v_step)
    on conflict do nothing;
  return not found;
end $$;
