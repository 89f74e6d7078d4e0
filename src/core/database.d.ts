// Made by "npm run types:database" from the migrations (bae778eaabbd7ae5). Don't edit it.

type Table<Row, Relationships> = { Row: Row; Insert: Partial<Row>; Update: Partial<Row>; Relationships: Relationships }
type Key<Name, Columns, Target, TargetColumns> = {
  foreignKeyName: Name
  columns: Columns
  referencedRelation: Target
  referencedColumns: TargetColumns
}

export type TableName = keyof Database['public']['Tables']
export type Row<Name extends TableName> = Database['public']['Tables'][Name]['Row']
export type ProcedureName = keyof Database['public']['Functions']

export type Database = {
  public: {
    Tables: {
      app_settings: Table<{
        id: number
        google_meet_url: string | null
      }, [
      ]>
      call_practice_completions: Table<{
        user_id: string
        session_id: string
        character_id: string | null
        call_script_id: string
        local_date: string
        timezone: string
        completed_sentence_count: number
        duration_seconds: number
        created_at: string
      }, [
      ]>
      call_scripts: Table<{
        id: string
        character_id: string | null
        script_key: string | null
        dataset_name: string
        storage_bucket: string
        storage_path: string
        title: string | null
        script_order: number
        is_active: boolean
      }, [
        Key<'call_scripts_character_id_fkey', ["character_id"], 'characters', ["id"]>,
      ]>
      character_requests: Table<{
        user_id: string
        id: string
        name: string
        appearance: string
        relationship: string
        greeting: string
        created_at: string
        answered_at: string | null
      }, [
      ]>
      characters: Table<{
        id: string
        key: string
        korean_name: string
        roman_name: string | null
        age: number | null
        description: string | null
        quote: string | null
        onboarding_description: string | null
        onboarding_description_i18n: unknown | null
        tags: readonly string[]
        thumbnail_background_color: string | null
        image_url: string | null
        unlock_policy: unknown | null
        unlock_streak_days: number | null
        display_order: number
        is_active: boolean
        is_onboarding_visible: boolean
        created_at: string
        updated_at: string
      }, [
      ]>
      conversation_sessions: Table<{
        id: string
        user_id: string
        start_time: string
        end_time: string | null
        duration_seconds: number | null
        session_type: string
        metadata: unknown | null
        transcript: unknown | null
        scenario_id: string | null
        scenario_name: string | null
        created_at: string
      }, [
      ]>
      course_categories: Table<{
        id: string
        name: string
        name_i18n: unknown | null
        emoji: string | null
        display_order: number
        is_legacy: boolean
        created_at: string
        updated_at: string
      }, [
      ]>
      course_item_vocabulary: Table<{
        course_item_id: string | null
        scene_id: string
        word_media_key: string
        role: string
        display_order: number
        source_segment_index: number | null
        source_option_index: number | null
      }, [
        Key<'course_item_vocabulary_scene_id_fkey', ["scene_id"], 'scenes', ["id"]>,
        Key<'course_item_vocabulary_word_media_key_fkey', ["word_media_key"], 'word_media', ["storage_key"]>,
      ]>
      course_subcategories: Table<{
        id: string
        category_id: string
        name: string
        name_i18n: unknown | null
        emoji: string | null
        display_order: number
        created_at: string
        updated_at: string
      }, [
        Key<'course_subcategories_category_id_fkey', ["category_id"], 'course_categories', ["id"]>,
      ]>
      courses: Table<{
        id: string
        title: string
        title_i18n: unknown | null
        subtitle: string | null
        subtitle_i18n: unknown | null
        description: string | null
        description_i18n: unknown | null
        day_range: string | null
        emoji: string | null
        unlock_date: string | null
        thumbnail_url: string | null
        display_order: number
        character_id: string | null
        category_id: string | null
        course_type: string | null
        surface_type: string | null
        difficulty: string | null
        talking_style: string | null
        is_new: boolean | null
        is_locked: boolean | null
        is_sequential: boolean | null
        created_at: string
        updated_at: string
      }, [
        Key<'courses_category_id_fkey', ["category_id"], 'course_categories', ["id"]>,
        Key<'courses_character_id_fkey', ["character_id"], 'characters', ["id"]>,
      ]>
      drama_episode_learning_items: Table<{
        id: string
        episode_id: string
        learning_item_id: string
        word_media_key: string | null
        status: string
        created_at: string
      }, [
        Key<'drama_episode_learning_items_episode_id_fkey', ["episode_id"], 'drama_episodes', ["id"]>,
      ]>
      drama_episodes: Table<{
        id: string
        drama_id: string
        title: string | null
        title_i18n: unknown
        description: string | null
        description_i18n: unknown
        display_order: number
        availability_status: string
        requires_previous_completion: boolean
        thumbnail_url: string | null
        intro_thumbnail_url: string | null
        outro_thumbnail_url: string | null
        created_at: string
        updated_at: string
      }, [
        Key<'drama_episodes_drama_id_fkey', ["drama_id"], 'dramas', ["id"]>,
      ]>
      dramas: Table<{
        id: string
        title: string
        title_i18n: unknown
        description: string | null
        description_i18n: unknown
        poster_url: string | null
        availability_status: string
        is_story_visible: boolean
        story_category_id: string | null
        story_category_label: string | null
        story_level: number | null
        display_order: number
        runtime: unknown | null
        created_at: string
        updated_at: string
      }, [
      ]>
      episode_chat_call_schedules: Table<{
        id: string
        user_id: string
        session_id: string
        character_id: string
        scheduled_at: string
        timezone: string
        status: string
        native_call_uuid: string | null
        answered_at: string | null
        declined_at: string | null
        expired_at: string | null
        created_at: string
      }, [
      ]>
      episode_chat_voip_push_tokens: Table<{
        id: string
        user_id: string
        platform: string
        token: string
        environment: string
        is_active: boolean
        created_at: string
        updated_at: string
      }, [
      ]>
      episode_conversations: Table<{
        id: string
        episode_id: string
        simulation_id: string
        source_course_item_id: string | null
        created_at: string
        updated_at: string
      }, [
        Key<'episode_conversations_episode_id_fkey', ["episode_id"], 'courses', ["id"]>,
        Key<'episode_conversations_simulation_id_fkey', ["simulation_id"], 'video_simulations', ["id"]>,
      ]>
      home_learning_path_level_windows: Table<{
        path_id: string
        korean_level: string
        start_unit_order: number | null
        end_unit_order: number | null
        start_sort_order: number | null
        end_sort_order: number | null
      }, [
        Key<'home_learning_path_level_windows_path_id_fkey', ["path_id"], 'home_learning_paths', ["id"]>,
      ]>
      home_learning_path_nodes: Table<{
        id: string
        path_id: string
        unit_id: string | null
        kind: string
        sort_order: number
        tone: string | null
        story_drama_id: string | null
        story_episode_id: string | null
        set_number: number | null
        is_published: boolean
      }, [
        Key<'home_learning_path_nodes_path_id_fkey', ["path_id"], 'home_learning_paths', ["id"]>,
        Key<'home_learning_path_nodes_unit_id_fkey', ["unit_id"], 'home_learning_path_units', ["id"]>,
      ]>
      home_learning_path_units: Table<{
        id: string
        path_id: string
        sort_order: number
        title: string | null
        title_i18n: unknown | null
        tone: string | null
      }, [
        Key<'home_learning_path_units_path_id_fkey', ["path_id"], 'home_learning_paths', ["id"]>,
      ]>
      home_learning_path_voca_items: Table<{
        node_id: string
        word_media_key: string
        sort_order: number
      }, [
        Key<'home_learning_path_voca_items_node_id_fkey', ["node_id"], 'home_learning_path_nodes', ["id"]>,
        Key<'home_learning_path_voca_items_word_media_key_fkey', ["word_media_key"], 'word_media', ["storage_key"]>,
      ]>
      home_learning_paths: Table<{
        id: string
        path_key: string
        status: string
      }, [
      ]>
      lesson_videos: Table<{
        id: string
        lesson_id: string
        video_id: string
        display_order: number
        exposure_start_time: number
        exposure_end_time: number
      }, [
        Key<'lesson_videos_lesson_id_fkey', ["lesson_id"], 'lessons', ["id"]>,
        Key<'lesson_videos_video_id_fkey', ["video_id"], 'video_subtitles', ["id"]>,
      ]>
      lessons: Table<{
        id: string
        lesson_number: number
        title: string
        title_i18n: unknown | null
        subtitle: string | null
        subtitle_i18n: unknown | null
        level: number
        korean_level: string
        lesson_type: string
        is_new: boolean
        emoji: string | null
        difficulty: string | null
        tags: readonly string[] | null
        category_id: string | null
        data: unknown | null
        created_at: string
        updated_at: string
      }, [
        Key<'lessons_category_id_fkey', ["category_id"], 'tags', ["id"]>,
      ]>
      native_feedback_requests: Table<{
        id: string
        user_id: string
        status: string
        selected_audio_ids: readonly string[]
        target_reviewer_ids: readonly string[] | null
        conversation_session_id: string | null
        scenario_id: string | null
        scenario_name: string | null
        transcript: unknown | null
        audio_file_urls: unknown
        expires_at: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      native_feedback_responses: Table<{
        id: string
        request_id: string
        reviewer_id: string
        audio_id: string
        review_text: string
        audio_url: string | null
        created_at: string
      }, [
        Key<'native_feedback_responses_request_id_fkey', ["request_id"], 'native_feedback_requests', ["id"]>,
        Key<'native_feedback_responses_reviewer_id_fkey', ["reviewer_id"], 'natives', ["id"]>,
      ]>
      natives: Table<{
        id: string
        display_name: string
        profile_image_url: string | null
        email: string | null
      }, [
      ]>
      newcomer_model_calls: Table<{
        day: string
        calls: number
      }, [
      ]>
      onboarding_progress: Table<{
        id: string
        user_id: string
        step_name: string
        step_number: number
        step_data: unknown | null
        completed: boolean
        completed_at: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      referral_codes: Table<{
        user_id: string
        code: string
      }, [
      ]>
      referral_redemptions: Table<{
        invitee_id: string
        inviter_id: string
        code: string
        created_at: string
      }, [
      ]>
      scene_chat_bundles: Table<{
        id: string
        slug: string
        title: string
        document: unknown
      }, [
      ]>
      scene_chat_entrypoint_cards: Table<{
        id: string
        character_id: string
        character_key: string
        character_roman_name: string | null
        bundle_id: string
        bundle_slug: string
        initial_scene_id: string
        availability_type: string
        drama_episode_id: string | null
        title: string | null
        title_i18n: unknown | null
        preview_text: string | null
        preview_text_i18n: unknown | null
        section: string
        image_url: string | null
        call_practice_session_id: string | null
        display_order: number
        created_at: string
        updated_at: string
      }, [
        Key<'scene_chat_entrypoint_cards_bundle_id_fkey', ["bundle_id"], 'scene_chat_bundles', ["id"]>,
        Key<'scene_chat_entrypoint_cards_character_id_fkey', ["character_id"], 'characters', ["id"]>,
      ]>
      scene_phases: Table<{
        id: string
        scene_id: string
        phase_type: string
        display_order: number
        source_course_item_id: string | null
        source_content_type: string
        source_content_id: string | null
        segment_start: number | null
        segment_end: number | null
        metadata: unknown | null
        created_at: string
        updated_at: string
      }, [
        Key<'scene_phases_scene_id_fkey', ["scene_id"], 'scenes', ["id"]>,
      ]>
      scenes: Table<{
        id: string
        episode_id: string
        source_course_item_id: string | null
        display_order: number
        title: string | null
        title_i18n: unknown | null
        intro_image_url: string | null
        intro_text: string | null
        intro_text_i18n: unknown | null
        outro_image_url: string | null
        outro_text: string | null
        outro_text_i18n: unknown | null
        chat_preview_text: string | null
        chat_preview_text_i18n: unknown | null
        chat_release_delay_minutes: number | null
        created_at: string
        updated_at: string
      }, [
        Key<'scenes_episode_id_fkey', ["episode_id"], 'courses', ["id"]>,
      ]>
      tags: Table<{
        id: string
        name: string
        name_i18n: unknown | null
        color: string
      }, [
      ]>
      user_alphabet_progress: Table<{
        user_id: string
        character: string
        progress_count: number
        created_at: string
        updated_at: string
      }, [
      ]>
      user_character_unlock_grants: Table<{
        id: string
        user_id: string
        character_id: string
        source_type: string
        granted_at: string
        starts_at: string | null
        expires_at: string | null
        revoked_at: string | null
        metadata: unknown | null
      }, [
      ]>
      user_content_progress: Table<{
        id: string
        user_id: string
        content_type: string
        content_id: string
        course_item_id: string | null
        scene_id: string | null
        episode_conversation_id: string | null
        status: string
        metadata: unknown | null
        placed_at: string | null
        started_at: string | null
        completed_at: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      user_counted_steps: Table<{
        user_id: string
        counter: string
        step_id: string
        created_at: string
      }, [
      ]>
      user_daily_activities: Table<{
        id: string
        user_id: string
        activity_date: string
        lesson_count: number
        pronunciation_count: number
        time_zone: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      user_drama_episode_progress: Table<{
        user_id: string
        episode_id: string
        drama_id: string | null
        status: string
        terminal_route_status: string | null
        next_episode_id: string | null
        completed_at: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      user_drama_progress: Table<{
        user_id: string
        drama_id: string
        completed_at: string
      }, [
      ]>
      user_model_calls: Table<{
        user_id: string
        day: string
        calls: number
      }, [
      ]>
      user_profiles: Table<{
        id: string
        display_name: string | null
        native_language: string
        acquisition_channel: string | null
        motivation: string | null
        learning_barrier: string | null
        age_group: string | null
        korean_level: string
        learning_goals: readonly string[] | null
        preferred_session_length: number | null
        conversation_time_limit_seconds: number | null
        target_language: string | null
        preferred_voice: string | null
        timezone: string | null
        timezone_at: string
        notification_preferences: unknown | null
        notification_schedule: unknown | null
        streak: unknown | null
        credits_remaining: number | null
        credits_last_reset_date: string | null
        credits_total_used: number | null
        onboarding_completed: boolean | null
        onboarding_completed_at: string | null
        auth_is_anonymous: boolean | null
        started_anonymous: boolean | null
        anonymous_started_at: string | null
        signup_completed_at: string | null
        first_simulation_started_at: string | null
        first_simulation_completed_at: string | null
        onboarding_flow_variant: string | null
        onboarding_step: number | null
        tutorial_completed: boolean | null
        tutorial_completed_at: string | null
        selected_character_id: string | null
        expo_push_token: string | null
        created_at: string
        updated_at: string
      }, [
        Key<'user_profiles_selected_character_id_fkey', ["selected_character_id"], 'characters', ["id"]>,
      ]>
      user_reviews: Table<{
        id: string
        user_id: string
        content_id: string | null
        word_media_key: string | null
        srs_stage: number
        next_review_at: string
        last_reviewed_at: string | null
        status: string
        learned_on: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      user_scene_chat_session_state: Table<{
        id: string
        user_id: string
        entrypoint_id: string
        character_id: string
        current_scene_id: string | null
        opened_at: string | null
        turn_count: number
        transcript_payload: unknown
        completed_at: string | null
        created_at: string
        updated_at: string
      }, [
      ]>
      user_storage: Table<{
        user_id: string
        table_name: string
        bytes: number
        written: number
        minute: string
      }, [
      ]>
      video_simulations: Table<{
        id: string
        data: unknown | null
        title: string | null
        description: string | null
        goal: string | null
        goal_i18n: unknown | null
        ai_role: string | null
        ai_role_i18n: unknown | null
        user_role: string | null
        user_role_i18n: unknown | null
        video_filename: string | null
        duration: number | null
        is_active: boolean
        is_new: boolean | null
        category_id: string | null
        subcategory_id: string | null
        difficulty: string | null
        display_order: number | null
        created_at: string
        updated_at: string
      }, [
        Key<'video_simulations_category_id_fkey', ["category_id"], 'course_categories', ["id"]>,
        Key<'video_simulations_subcategory_id_fkey', ["subcategory_id"], 'course_subcategories', ["id"]>,
      ]>
      video_subtitles: Table<{
        id: string
        video_id: string
        video_title: string | null
        video_duration: number | null
        subtitles_data: unknown
        channel_url: string | null
        practice_scenarios: unknown | null
        created_at: string
      }, [
      ]>
      word_media: Table<{
        storage_key: string
        word_kor: string
        roman: string
        meaning_en: string
        meaning_i18n: unknown | null
        media_type: string
        has_overlay: boolean
        has_image: boolean
        has_audio: boolean
        updated_at: string | null
      }, [
      ]>
    }
    Views: Record<never, never>
    Functions: {
      active_days: { Args: { p_user_id: string | null; p_today: string | null }; Returns: unknown }
      add_activity: { Args: { p_user_id: string | null; p_date: string | null; p_type: string | null; p_time_zone: string | null }; Returns: unknown }
      add_storage: { Args: { p_user_id: string | null; p_table: string | null; p_bytes: number | null; p_written: number | null }; Returns: unknown }
      add_user_credits: { Args: { target_user_id: string | null; credits_to_add: number | null; reason: string | null }; Returns: unknown }
      advance_user_reviews_stage_by_word_media: { Args: { p_word_media_keys: readonly string[] | null }; Returns: unknown }
      await_turn: { Args: never; Returns: unknown }
      call_session_character: { Args: { p_session_id: string | null }; Returns: unknown }
      cancel_episode_chat_call: { Args: { p_call_id: string | null }; Returns: unknown }
      clear_episode_chat_voip_push_token: { Args: { p_token?: string | null }; Returns: unknown }
      complete_call_practice_session: { Args: { p_session_id: string | null; p_call_script_id: string | null; p_completed_sentence_count: number | null; p_duration_seconds: number | null; p_timezone: string | null }; Returns: unknown }
      complete_user_onboarding: { Args: { user_id_param: string | null }; Returns: unknown }
      create_user_profile: { Args: { user_id: string | null; user_metadata: unknown | null }; Returns: unknown }
      decrement_credits: { Args: { target_user_id: string | null; credits_to_deduct: number | null; reason: string | null }; Returns: unknown }
      find_content_progress: { Args: { p_content_type: string | null; p_content_id: string | null; p_scene_id?: string | null; p_episode_conversation_id?: string | null }; Returns: unknown }
      get_call_practice_state: { Args: { p_session_id: string | null; p_timezone: string | null }; Returns: unknown }
      get_drama_episode_review_word_media_keys: { Args: { p_episode_id: string | null }; Returns: unknown }
      get_drama_review_word_media_keys: { Args: { p_learning_item_ids: readonly string[] | null }; Returns: unknown }
      get_due_reviews: { Args: { p_user_id: string | null; p_now: string | null; p_limit: number | null; p_except?: readonly string[] | null }; Returns: unknown }
      get_monthly_activity_calendar: { Args: { p_user_id: string | null; p_year: number | null; p_month: number | null }; Returns: unknown }
      get_or_create_referral_code: { Args: { p_user_id: string | null }; Returns: unknown }
      get_published_drama_runtime: { Args: { p_drama_id: string | null }; Returns: unknown }
      get_published_drama_runtime_for_episode: { Args: { p_episode_id: string | null }; Returns: unknown }
      get_published_drama_runtime_for_segment: { Args: { p_drama_id: string | null; p_segment_id: string | null }; Returns: unknown }
      get_total_learning_stats: { Args: { p_user_id: string | null }; Returns: unknown }
      get_user_streak_data: { Args: { p_user_id: string | null; p_time_zone?: string | null }; Returns: unknown }
      get_weekly_learning_stats: { Args: { p_user_id: string | null; p_current_streak?: number | null; p_last_activity_date?: string | null; p_time_zone?: string | null }; Returns: unknown }
      increment_daily_activity: { Args: { p_user_id: string | null; p_activity_date: string | null; p_activity_type: string | null }; Returns: unknown }
      increment_user_alphabet_progress: { Args: { p_characters: readonly string[] | null; p_source: string | null }; Returns: unknown }
      insert_profile: { Args: { p_user_id: string | null; p_metadata: unknown | null; p_is_anonymous: boolean | null }; Returns: unknown }
      is_drama_completed: { Args: { p_user_id: string | null; p_drama_id: string | null }; Returns: unknown }
      is_repeated_step: { Args: { p_counter: string | null }; Returns: unknown }
      learner_day: { Args: { p_user_id: string | null; p_at: string | null; p_time_zone?: string | null }; Returns: unknown }
      learner_streak: { Args: { p_user_id: string | null; p_time_zone?: string | null }; Returns: unknown }
      learner_today: { Args: { p_user_id: string | null; p_time_zone?: string | null }; Returns: unknown }
      learner_zone: { Args: { p_user_id: string | null; p_time_zone?: string | null }; Returns: unknown }
      limit_storage: { Args: { p_table: string | null; p_limit: string | null; p_grows_by_updates?: boolean | null }; Returns: unknown }
      list_available_drama_catalog: { Args: never; Returns: unknown }
      mark_anonymous_first_simulation_completed: { Args: never; Returns: unknown }
      mark_anonymous_onboarding_started: { Args: never; Returns: unknown }
      mark_drama_episode_completed: { Args: { p_episode_id: string | null; p_terminal_route_status?: string | null; p_next_episode_id?: string | null }; Returns: unknown }
      mark_episode_chat_call_answered: { Args: { p_call_id: string | null }; Returns: unknown }
      mark_legacy_drama_completed: { Args: { p_drama_id: string | null }; Returns: unknown }
      metadata_name: { Args: { p_metadata: unknown | null }; Returns: unknown }
      native_language_code: { Args: { p_value: string | null }; Returns: unknown }
      process_referral_signup: { Args: { p_invitee_id: string | null; p_referral_code: string | null }; Returns: unknown }
      record_ending: { Args: { p_time_zone: string | null; p_activity_type?: string | null; p_taught?: readonly string[] | null; p_scene_id?: string | null }; Returns: unknown }
      require_caller: { Args: { p_user_id: string | null }; Returns: unknown }
      require_short_list: { Args: { p_keys: readonly string[] | null }; Returns: unknown }
      review_interval: { Args: { p_stage: number | null }; Returns: unknown }
      schedule_episode_chat_call: { Args: { p_session_id: string | null; p_scheduled_at: string | null; p_timezone: string | null; p_native_call_uuid?: string | null }; Returns: unknown }
      step_time: { Args: never; Returns: unknown }
      storage_room: { Args: { p_user_id: string | null; p_table: string | null; p_limit: string | null }; Returns: unknown }
      take_model_call: { Args: { p_user_id: string | null }; Returns: unknown }
      update_onboarding_step: { Args: { user_id_param: string | null; step_number_param: number | null; step_name_param: string | null; step_data_param?: unknown | null }; Returns: unknown }
      upsert_episode_chat_voip_push_token: { Args: { p_token: string | null; p_platform: string | null; p_environment: string | null }; Returns: unknown }
      valid_time_zone: { Args: { p_name: string | null }; Returns: unknown }
      went_east: { Args: { p_from: string | null; p_to: string | null; p_day: string | null }; Returns: unknown }
    }
  }
}
