-- A status never falls, however late an older step arrives: not from "completed", and not from "in_progress".
create or replace function public.keep_completed_status() returns trigger
language plpgsql set search_path = '' as $$
declare
  v_order constant text[] := array['not_started', 'in_progress', 'completed'];
begin
  if array_position(v_order, new.status) < array_position(v_order, old.status) then
    new.status := old.status;
  end if;
  if old.status = 'completed' then
    new.completed_at := coalesce(new.completed_at, old.completed_at);
  end if;
  return new;
end $$;
