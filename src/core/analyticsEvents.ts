/** Names of the product-analytics events, exactly as they are sent. */
export const AuthEvents = {
  LOGIN_BUTTON_CLICK: 'auth_flow:login_button_click',
  LOGIN_COMPLETE: 'auth_flow:login_complete',
  SIGNUP_GATE_PROVIDER_CLICK: 'auth_flow:signup_gate_provider_click',
  SIGNUP_GATE_COMPLETE: 'auth_flow:signup_gate_complete',
  SIGNUP_GATE_FAILED: 'auth_flow:signup_gate_failed',
} as const

export const OnboardingEvents = {
  STEP_VIEW: 'onboarding_flow:step_view',
  STEP_NEXT_CLICK: 'onboarding_flow:step_next_click',
  STEP_SELECTION: 'onboarding_flow:step_selection',
  EXPERIMENT_EXPOSURE: 'onboarding_flow:experiment_exposure',
  ONBOARDING_COMPLETE: 'onboarding_flow:onboarding_complete',
} as const

export const ChatEvents = {
  SESSION_OPEN: 'chat_session:open',
  PROGRESS_CHECKPOINT: 'chat_session:progress_checkpoint',
  SESSION_COMPLETE: 'chat_session:complete',
  COMPLETION_DRAMA_CTA_CLICK: 'chat_completion:drama_cta_click',
  LEGACY_TEXT_MESSAGE_SUBMIT: 'chat_free_talk:message_submit',
  FREE_TALK_MESSAGE_SUBMIT: 'chat_message:free_talk_submit',
  SUGGESTED_REPLY_SUBMIT: 'chat_message:suggested_reply_submit',
  WRITING_REPLY_SUBMIT: 'chat_message:writing_reply_submit',
  CLOZE_HINT_REVEAL: 'chat_cloze:hint_reveal',
  MESSAGE_TTS_CLICK: 'chat_message:tts_click',
  NUDGE_TAP: 'chat_message:nudge_tap',
  MESSAGE_ROMAN_TOGGLE: 'chat_message:roman_toggle',
  MESSAGE_TRANSLATE_CLICK: 'chat_message:translate_click',
  SPEAKING_PRACTICE_START: 'chat_message:speaking_practice_start',
  USER_REPLY_SEND: 'chat_message:user_reply_send',
  COMPOSE_OWN_TAP: 'chat_message:compose_own_tap',
  AI_SUGGESTIONS_SHOWN: 'chat_room:ai_suggestions_shown',
  EXIT_SURVEY_VIEW: 'chat_session:exit_survey_view',
  EXIT_SURVEY_SUBMIT: 'chat_session:exit_survey_submit',
  EXIT_SURVEY_SKIP: 'chat_session:exit_survey_skip',
} as const

export const ChatListEvents = {
  ITEM_OPEN: 'chat_list:item_open',
  CALL_START_TAP: 'chat_list:call_start_tap',
  STORY_REQUEST_OPEN: 'chat_list:story_request_open',
  STORY_REQUEST_SUBMIT: 'chat_list:story_request_submit',
  STORY_REQUEST_DISMISS: 'chat_list:story_request_dismiss',
  FORMAT_SURVEY_VIEW: 'chat_list:format_survey_view',
  FORMAT_SURVEY_SUBMIT: 'chat_list:format_survey_submit',
  FAKE_NOTIFICATION_VIEW: 'chat_list:fake_notification_view',
  FAKE_NOTIFICATION_ACCEPT: 'chat_list:fake_notification_accept',
  FAKE_NOTIFICATION_DISMISS: 'chat_list:fake_notification_dismiss',
} as const

export const SceneChatEvents = {
  TURN_SUBMIT: 'scene_chat:turn_submit',
  TURN_SUCCESS: 'scene_chat:turn_success',
  TURN_ERROR: 'scene_chat:turn_error',
  SCENE_TRANSITION: 'scene_chat:scene_transition',
} as const

export const CallPracticeEvents = {
  SESSION_START: 'call_practice_flow:session_start',
  SESSION_COMPLETE: 'call_practice_flow:session_complete',
  SESSION_CANCEL: 'call_practice_flow:session_cancel',
  DAILY_LIMIT_VIEW: 'call_practice_flow:daily_limit_view',
  DAILY_LIMIT_BLOCK: 'call_practice_flow:daily_limit_block',
  PERMISSION_DISMISS: 'call_practice_flow:permission_dismiss',
} as const

export const ChatScheduleEvents = {
  SHEET_OPEN: 'chat_schedule_flow:sheet_open',
  SCHEDULE_SUBMIT: 'chat_schedule_flow:schedule_submit',
  SCHEDULE_DELETE: 'chat_schedule_flow:schedule_delete',
  SHEET_DISMISS: 'chat_schedule_flow:sheet_dismiss',
} as const

export const LibraryEvents = {
  FIRST_VISIT_WANT_TO_LEARN_ALPHABET: 'library_flow:first_visit_want_to_learn_alphabet',
  FIRST_VISIT_START_CHAT: 'library_flow:first_visit_start_chat',
  FIRST_VISIT_MODAL_DISMISS: 'library_flow:first_visit_modal_dismiss',
} as const

export const CourseEvents = {
  SCREEN_VIEW: 'course_flow:screen_view',
  COURSE_ITEM_CLICK: 'course_flow:course_item_click',
  CATEGORY_CHANGE: 'course_flow:category_change',
  FILTER_CHANGE: 'course_flow:filter_change',
  COURSE_EXPAND: 'course_flow:course_expand',
  COURSE_COLLAPSE: 'course_flow:course_collapse',
  ROADMAP_VIEW: 'course_flow:roadmap_view',
  ROADMAP_ITEM_CLICK: 'course_flow:roadmap_item_click',
  ITEM_COMPLETION_VIEW: 'course_flow:item_completion_view',
  ITEM_COMPLETION_NEXT: 'course_flow:item_completion_next',
  ITEM_COMPLETION_NOTIFICATION_PROMPT: 'course_flow:item_completion_notification_prompt',
  TALKING_STYLE_CHANGE: 'course_flow:talking_style_change',
  POLITE_SURVEY_SUBMIT: 'course_flow:polite_survey_submit',
  POLITE_SURVEY_SKIP: 'course_flow:polite_survey_skip',
  RING_BELL: 'course_flow:ring_bell',
  RING_BELL_SURVEY_SUBMIT: 'course_flow:ring_bell_survey_submit',
  LESSON_RESUME_MODAL_VIEW: 'course_flow:lesson_resume_modal_view',
  LESSON_RESUME_SECTION_SELECT: 'course_flow:lesson_resume_section_select',
  LESSON_RESUME_RESTART: 'course_flow:lesson_resume_restart_click',
  NEXT_COURSE_FEEDBACK_SUBMIT: 'home_learning_path:next_course_feedback_submit',
  PROGRESS_FLOW_CHECKPOINT: 'course_flow:progress_flow_checkpoint',
} as const

export const CourseItemLifecycleEvents = {
  SESSION_START: 'course_item:session_start',
  SESSION_ABANDON: 'course_item:session_abandon',
} as const

export const LessonEvents = {
  LESSON_CARD_VIEW: 'lesson_flow:lesson_card_view',
  LESSON_START: 'lesson_flow:lesson_start',
  LESSON_COMPLETE: 'lesson_flow:lesson_complete',
  PROBLEM_VIEW: 'lesson_content:problem_view',
  ANSWER_SUBMIT: 'lesson_content:answer_submit',
  AUDIO_PLAY: 'lesson_practice:audio_play',
  VOICE_RECORDING_START: 'lesson_practice:voice_recording_start',
  VOICE_RECORDING_COMPLETE: 'lesson_practice:voice_recording_complete',
  LEVEL_FILTER_CHANGE: 'lesson_flow:level_filter_change',
  ASSET_PRELOAD_START: 'lesson_flow:asset_preload_start',
  ASSET_PRELOAD_COMPLETE: 'lesson_flow:asset_preload_complete',
  EXIT_SURVEY_SUBMIT: 'lesson_flow:exit_survey_submit',
  EXIT_SURVEY_SKIP: 'lesson_flow:exit_survey_skip',
} as const

export const VideoEvents = {
  PLAYER_TOGGLE: 'video_playback:player_toggle',
  PLAYER_SEEK_FORWARD: 'video_playback:player_seek_forward',
  PLAYER_SEEK_BACKWARD: 'video_playback:player_seek_backward',
  PLAYBACK_RATE_CHANGE: 'video_playback:playback_rate_change',
  VIDEO_VIEW: 'video_playback:video_view',
  VIDEO_COMPLETE: 'video_playback:video_complete',
  SUBTITLE_INTERACT: 'video_playback:subtitle_interact',
  PRONUNCIATION_TEST_START: 'video_practice:pronunciation_test_start',
  PRONUNCIATION_TEST_COMPLETE: 'video_practice:pronunciation_test_complete',
  SEGMENT_REPLAY: 'video_practice:segment_replay',
  CLIP_CATEGORY_COMPLETE: 'clip_discovery:complete_clips',
} as const

export const VideoSimulationEvents = {
  SIMULATION_START: 'video_simulation_flow:simulation_start',
  SIMULATION_COMPLETE: 'video_simulation_flow:simulation_complete',
  SIMULATION_CLOSE: 'video_simulation_flow:simulation_close',
  SEGMENT_START: 'video_simulation_flow:segment_start',
  SEGMENT_OPTION_SELECT: 'video_simulation_flow:segment_option_select',
  PRONUNCIATION_MODAL_OPEN: 'video_simulation_flow:pronunciation_modal_open',
  PRONUNCIATION_MODAL_CLOSE: 'video_simulation_flow:pronunciation_modal_close',
  PRONUNCIATION_MODAL_CONTINUE: 'video_simulation_flow:pronunciation_modal_continue',
  RESULT_VIEW: 'video_simulation_flow:result_view',
  RESULT_RETRY: 'video_simulation_flow:result_retry',
  RESULT_DONE: 'video_simulation_flow:result_done',
  LIST_VIEW: 'video_simulation_flow:list_view',
  LIST_CATEGORY_CHANGE: 'video_simulation_flow:list_category_change',
  LIST_SIMULATION_CLICK: 'video_simulation_flow:list_simulation_click',
  SUBCATEGORY_VIEW: 'video_simulation_flow:subcategory_view',
  SUBCATEGORY_SIMULATION_CLICK: 'video_simulation_flow:subcategory_simulation_click',
  EXIT_SURVEY_SUBMIT: 'video_simulation_flow:exit_survey_submit',
  EXIT_SURVEY_SKIP: 'video_simulation_flow:exit_survey_skip',
  PLAYBACK_STUCK: 'video_simulation_flow:playback_stuck',
  AUDIO_LOAD_FAILED: 'video_simulation_flow:audio_load_failed',
} as const

export const DramaEvents = {
  EPISODE_VIEW: 'drama_flow:episode_view',
  EPISODE_LOAD_FAILED: 'drama_flow:episode_load_failed',
  SEGMENT_START: 'drama_flow:segment_start',
  CHOICE_SELECT: 'drama_flow:choice_select',
  TERMINAL_ROUTE: 'drama_flow:terminal_route',
  EPISODE_COMPLETE: 'drama_flow:episode_complete',
  EPISODE_COMPLETE_FAILED: 'drama_flow:episode_complete_failed',
  EPISODE_BACKGROUNDED: 'drama_flow:episode_backgrounded',
  EPISODE_EXIT: 'drama_flow:episode_exit',
  FLASH_CARD_START: 'drama_flow:flash_card_start',
  GUIDE_OPEN: 'drama_flow:line_guide_open',
  GUIDE_TAB_SELECT: 'drama_flow:line_guide_tab_select',
  GUIDE_CLOSE: 'drama_flow:line_guide_close',
  SIGNUP_GATE_OPEN: 'drama_flow:signup_gate_open',
  LOCKED_EPISODE_TAP: 'drama_flow:locked_episode_tap',
  EXIT_SURVEY_SUBMIT: 'drama_flow:exit_survey_submit',
  EXIT_SURVEY_SKIP: 'drama_flow:exit_survey_skip',
} as const

export const SimulationCompleteEvents = {
  VIEWED: 'simulation_complete_viewed',
  SKIP_TAPPED: 'simulation_complete_skip_tapped',
  START_REVIEW_TAPPED: 'simulation_complete_start_review_tapped',
  AUTO_NAVIGATED: 'simulation_complete_auto_navigated',
} as const

export const PronunciationEvents = {
  ASSESSMENT_START: 'pronunciation_flow:assessment_start',
  ASSESSMENT_COMPLETE: 'pronunciation_flow:assessment_complete',
  DISCORD_LINK_CLICK: 'pronunciation_flow:discord_link_click',
} as const

export const SimulationPronunciationEvents = {
  ATTEMPT_COMPLETE: 'simulation_pronunciation:attempt_complete',
} as const

export const ActivationEvents = {
  SUCCESS_MOMENT: 'activation_flow:success_moment',
} as const

export const NotificationEvents = {
  PERMISSION_STATUS: 'notification_flow:permission_status',
  RECEIVED: 'notification_flow:received',
  OPENED: 'notification_flow:opened',
} as const

export const AppLifecycleEvents = {
  BACKGROUNDED: 'app_lifecycle:backgrounded',
  FOREGROUNDED: 'app_lifecycle:foregrounded',
} as const

export const ReviewEvents = {
  TRIGGER_ATTEMPT: 'review_flow:trigger_attempt',
  PROMPT_VIEW: 'review_flow:prompt_view',
  PROMPT_SKIP: 'review_flow:prompt_skip',
} as const

export const PmfSurveyEvents = {
  SUBMIT: 'pmf_survey:submit',
  STEP_COMPLETE: 'pmf_survey:step_complete',
  MODAL_DISMISS: 'pmf_survey:modal_dismiss',
} as const

export const NpsEvents = {
  MODAL_SHOW: 'nps_flow:modal_show',
  SUBMIT: 'nps_flow:submit',
  MODAL_DISMISS: 'nps_flow:modal_dismiss',
} as const

export const StreakShareEvents = {
  SHARE_CARD_OPEN: 'streak_share:share_card_open',
  SHARE_CARD_SHARE: 'streak_share:share_card_share',
  CONTINUE: 'streak_share:continue',
} as const

export const UIEvents = {
  BUTTON_CLICKED: 'button_clicked',
} as const
