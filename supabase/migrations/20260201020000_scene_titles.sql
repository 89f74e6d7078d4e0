-- A scene's title is shown on the roadmap, so it has translations like its introduction.
alter table public.scenes add column title_i18n jsonb;
