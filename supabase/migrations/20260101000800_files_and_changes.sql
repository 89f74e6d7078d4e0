-- Public files, and the table whose changes the app watches.

insert into storage.buckets (id, name, public) values
  ('video-simulations', 'video-simulations', true),
  ('word-media', 'word-media', true),
  ('audio-files', 'audio-files', true),
  ('call-assets', 'call-assets', true)
on conflict (id) do nothing;

alter publication supabase_realtime add table public.user_content_progress;
