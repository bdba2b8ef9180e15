/** The SDK's settings until online parameters replace them. `i_` numbers, `s_` texts, `t_` structures; spans are milliseconds. */
export const cConfig: Record<string, unknown> = {
  s_game_name: '永兴',
  i_channel_info_timeout: 3000,
  i_net_timeout: 10_000,
  i_game_start_ready_timeout: 3000,
  i_sdk_debug_mode: 0,

  // "0": there is no server of online parameters, the local ones hold.
  s_sdk_cop_game_id: '0',
  s_sdk_cop_channel_id: '0',
  s_sdk_cop_version: '1',
  s_sdk_cop_addr: '',
  /** The host's own values for the game's online parameters. */
  t_sdk_cop_default_cop: {},
  t_sdk_cop_strategy_setting: {},
  t_sdk_cop_simulate_city_data: {},

  // Nothing is counted while no address is set.
  i_sdk_vastlog_mode: 0,
  s_sdk_vastlog_game_id: '0',
  s_sdk_vastlog_url: '',
  i_sdk_vastlog_upload_span: 30_000,
  s_sdk_vastlog_server_type_id: '7',

  s_sdk_cdk_url: '',
  s_sdk_cdk_app_id: '',
  s_sdk_user_data_save_url: '',
  s_sdk_user_data_get_url: '',
  s_sdk_common_checktime_url: '',
  i_sdk_common_checktime_deferenceLimit: 300_000,
  s_sdk_lan_debug_address: '',

  i_sdk_licence_info_mode: 0,
  s_sdk_licence_info: '',
  i_sdk_age_level_info_mode: 1,
  s_sdk_age_level_info: '',
  i_sdk_start_game_by_touch: 0,
  i_sdk_moreWonderful_mode: 0,
  i_sdk_installShortcut_mode: 0,
  i_sdk_moregame_mode: 0,
  i_sdk_jumplist_mode: 0,
  i_sdk_phone_vibrate: 1,
  i_sdk_support_open_url: 0,
  i_sdk_support_record_share: 0,
  i_sdk_jump_single_random_length: 0,
  i_sdk_sdkdemo_native_return: 0,
  t_sdk_record_duration_limit_object: {},
  t_sdk_privacyPolicy_dataArray: [],
};
