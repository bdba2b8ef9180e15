/**
 * The SDK's settings until online parameters replace them: `i_` numbers, `s_` texts, `t_` structures. Times are in milliseconds. The simulator stands
 * in for a service with an empty address; the game's host fills in the services that it has.
 */
export const cConfig: Record<string, unknown> = {
  // ——— game and legal texts
  s_game_name: '永兴',
  s_sdk_version: '1',
  targetProjectBranch: 'main',
  _target_project_log: '',
  i_sdk_licence_info_mode: 0,
  /** "/n" begins a new line. */
  s_sdk_licence_info: '',
  i_sdk_age_level_info_mode: 1,
  s_sdk_age_level_info: '',
  /** Documents that a player agrees to at the first start: {name, url}. */
  t_sdk_privacyPolicy_dataArray: [],
  /** Address for players' questions about these documents. */
  s_sdk_support_email: '',
  t_customer_service_info: undefined,

  /** 1: the host still uses the commands of the version before. */
  i_sdk_older_commands: 0,

  // ——— timeouts
  i_channel_info_timeout: 3000,
  i_net_timeout: 10_000,
  i_game_start_ready_timeout: 3000,
  /** 1: the simulated cloud answers as slowly as a real one. */
  i_sdk_simulator_wait: 0,

  // ——— online parameters; "0": there is no server, the local ones hold
  s_sdk_cop_addr: '',
  s_sdk_cop_game_id: '0',
  s_sdk_cop_channel_id: '0',
  s_sdk_cop_version: '1',
  /** The host's own values for the game's online parameters. They come before those of `cop_db`. */
  t_sdk_cop_default_cop: {},
  /** Sets of values by name, which testers can lay over all others. */
  t_sdk_cop_strategy_setting: {},
  /** Cities that testers can simulate: id → name. */
  t_sdk_cop_simulate_city_data: {},

  // ——— servers
  /** Must end in "/". */
  s_sdk_server_url: '',
  s_sdk_cdk_url: '',
  s_sdk_cdk_app_id: '',
  s_sdk_user_data_save_url: '',
  s_sdk_user_data_get_url: '',
  s_sdk_common_checktime_url: '',
  i_sdk_common_checktime_deferenceLimit: 300_000,

  // ——— statistics: off while there is no address
  i_sdk_vastlog_mode: 0,
  s_sdk_vastlog_url: '',
  s_sdk_vastlog_test_url: '',
  s_sdk_vastlog_game_id: '0',
  s_sdk_vastlog_server_type_id: '7',
  i_sdk_vastlog_upload_span: 30_000,
  /** 1: what is sent is encrypted with the key. */
  i_sdk_vastlog_encrypt: 0,
  s_sdk_vastlog_cipher_key: '',
  /** Part of the address by which the service is known that still takes joined names. */
  s_sdk_vastlog_default_host: '',
  /** Part of the address by which the service is known that takes no records of the older command. */
  s_sdk_vastlog_v7_marker: '',
  /** Lists, joined by ";". */
  s_sdk_vastlog_close_table_type_ids: '',
  s_sdk_vastlog_point_event_open_category_ids: '',
  s_sdk_vastlog_server_jump_game_type_id: '',
  s_sdk_jump_game_statis_game_indexes: '',
  t_sdk_common_event_ids: {},
  s_sdk_miniplay_user_play_game_time_event_id: '',
  s_sdk_miniplay_game_click_video_event_id: '',
  s_sdk_miniplay_game_adv_point_first_click_event_id: '',
  t_sdk_miniplay_game_adv_point_first_click_event_report_time_limit: 0,

  // ——— features of the channel, each with screens of its own
  i_sdk_start_game_by_touch: 0,
  i_sdk_moreWonderful_mode: 0,
  i_sdk_installShortcut_mode: 0,
  i_sdk_moregame_mode: 0,
  i_sdk_jumplist_mode: 0,
  i_sdk_phone_vibrate: 1,
  i_sdk_support_open_url: 0,
  i_sdk_support_record_share: 0,
  i_sdk_jump_single_random_length: 0,
  /** 1: the player can have the reward for a look at another game again. */
  i_sdk_weixin_jump_game_reward_type: undefined,
  /** Seconds that a recorded video may last: key or "*" → {min, max}. */
  t_sdk_record_duration_limit_object: {},

  // ——— ads; without slots and templates the simulator shows them
  t_sdk_adv_setting: null,
  i_sdk_adv_request_timeout: 0,
  i_sdk_adv_all_launch_cd: 0,
  i_sdk_sdkdemo_native_return: 0,
  i_sdk_banner_autoRefresh_mode: 0,
  i_sdk_custom_autoRefresh_mode: 0,
  i_sdk_native_autoRefresh_mode: 0,
  /** By type of ad: pause between two, most in a day, and pause after the start. 0 for none. */
  i_sdk_adv_type_interstitial_cd: 0,
  i_sdk_adv_type_interstitial_daily_limit: 0,
  i_sdk_adv_inter_launch_cd: 0,
  i_sdk_adv_type_banner_cd: 0,
  i_sdk_adv_type_banner_daily_limit: 0,
  i_sdk_adv_banner_launch_cd: 0,
  i_sdk_adv_type_embedded_cd: 0,
  i_sdk_adv_type_embedded_daily_limit: 0,
  i_sdk_adv_embed_launch_cd: 0,
  i_sdk_adv_type_video_cd: 0,
  i_sdk_adv_type_video_daily_limit: 0,
  i_sdk_adv_video_launch_cd: 0,
  i_sdk_adv_type_url_cd: 0,
  i_sdk_adv_type_url_daily_limit: 0,
  i_sdk_adv_url_launch_cd: 0,
  i_sdk_adv_type_paster_cd: 0,
  i_sdk_adv_type_paster_daily_limit: 0,
  i_sdk_adv_paster_launch_cd: 0,
  /** For ads that stay on the screen: seconds until a new one is due, how often one may be shown, and the pause between two requests. */
  i_sdk_banner_refresh_intervals: 0,
  i_sdk_custom_refresh_intervals: 0,
  i_sdk_native_refresh_intervals: 0,
  i_sdk_adv_banner_valid_show_count: 0,
  i_sdk_adv_custom_valid_show_count: 0,
  i_sdk_adv_native_valid_show_count: 0,
  i_sdk_adv_banner_cd: 0,
  i_sdk_adv_custom_cd: 0,
  i_sdk_adv_native_cd: 0,
  i_sdk_adv_reference_banner_height: undefined,
  /** Places by tag or ad unit: {x, y, width, height}. "*" stands for all others. */
  t_sdk_adv_banner_tags_style_setting: undefined,
  t_sdk_adv_custom_args_style_setting: undefined,
  /** Tags whose banners the SDK draws itself, and their places. */
  t_sdk_show_native_banner_autoRefresh_tags: undefined,
  t_sdk_show_native_banner_autoRefresh_tags_style_setting: undefined,

  // ——— testers
  /** 3: the SDK logs everything that it does. */
  i_sdk_debug_mode: 0,
  /** Taps in the upper corners, "l" and "r", that open the testers' panel, or show the maker's mark. */
  s_sdk_checker_panel_code: 'lrrlrrlr',
  s_sdk_checker_mark_code: 'rrlrrl',
  /** %s becomes the year. */
  s_sdk_checker_owner: 'Tollmark %s',
  /** The maker's mark: a picture made of characters, in Base64. */
  s_sdk_common_copyright_str: '',
  s_sdk_lan_debug_address: '',
};

/**
 * Laid over the settings above when a tester answers for the host (`?host=ask`): everything can be tried that players are offered only by a host that
 * really has it.
 */
export const testerConfig: Record<string, unknown> = {
  i_sdk_moreWonderful_mode: 1,
  i_sdk_installShortcut_mode: 1,
  i_sdk_moregame_mode: 1,
  i_sdk_jumplist_mode: 1,
  i_sdk_support_record_share: 1,
  t_sdk_cop_default_cop: {
    // Other games, in the town and on its screens.
    b_show_more_game: 1,
    b_show_jump_other_game: 1,
    b_open_game_box_button: 1,
    jump_other_game_banner: 1,
    jump_other_game_switchs: '1|1|1|1|1|1|1|1|1|1|1',
    // Inviting, following and recording, and where players meet.
    b_invite_reward: 1,
    b_fallow_enable: 1,
    b_fallow_show_arrow: 1,
    b_open_co_create: 1,
    b_record_video: 1,
    b_cdk: 1,
    propagate_page_days: 7,
    bPlayerGroupChat: 1,
    bShowRecordFeedBack: 1,
    subscribes: '1|1',
    pop_review_ratio: 100,
  },
};
