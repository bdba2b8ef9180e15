/** Rows that code names: the member `k` + id holds the id. Other rows are reached through ids that stand in tables. */

type Words<Line extends string> = Line extends `${infer Word} ${infer Rest}` ? Word | Words<Rest> : Line;

function ids<const Line extends string>(...lines: Line[]) {
  const words = lines.flatMap((line) => line.split(' '));
  return Object.fromEntries(words.map((id) => [`k${id}`, id])) as { readonly [Id in Words<Line> as `k${Id}`]: Id };
}

/** Online parameters. */
export const COP_DB_ID = ids(
  'some_function ad_video_ratios ad_video_cds ad_insert_ratios ad_banner_ratios ad_embed_ratios ad_int_cd_group b_int_banner_mute',
  'banner_open_gap banner_user_closed_valid_gap b_open_statics_item native_insert_mode b_show_add_to_desk_dialog b_advanced_setting',
  'ad_flag_style b_native_banner_button b_show_cat b_share b_special_show_bottom b_special_revert_delay_time b_special_revert_ratio',
  'b_special_revert_cd b_special_revert_wait_time b_driving_douyin_switch b_not_add_money_douyin b_close_security_guard b_can_open_debug',
  'b_xiaomi b_ban_tianxuan b_ban_upload_cloud b_show_no_cloud_tip b_headline_strict_ad b_ad_check_mode b_ad_check_mode_cd',
  'jump_other_game_switchs b_fallow_show_arrow b_fallow_enable pop_review_ratio jump_other_game_banner b_open_game_box_button',
  'b_open_welfare_button b_welfare b_advanced_settting kefu_text b_more_game alert_weights alert_cds alert_orders',
  'b_native_banner_button_switchs click_speed inerticial_click_ratio inerticial_click_cd inerticial_click_first_interval nativeBannerScale',
  'bPlayerGroupChat int_TakeGarbage int_GarbageCan bShowRecordFeedBack bUseNormalizetionOnlys view_ads_mode gridAdRadios gridAdCd_hotGame',
  'b_not_open_challenge b_close_lottery b_loyalty_not_use_turn b_douyin_zhitou_ad trial_tip_dis trial_tip_cd trial_tip_count b_alpha_test',
  'b_open_sign notice_board_tip vote_forecast_count vote_forecast_cd b_open_new_main_task b_open_co_create record_move_in record_move_out',
  'b_ban_guild_help car_publicize_start_time b_invite_reward b_show_jump_other_game b_show_more_game subscribes b_close_diy_chess',
);

/** Resources that differ between the two roles. */
export const GAME_ROLE_DIF_RES_DB_ID = ids(
  'vPhoneDelivery_header vPhoneDiDi_header vPhoneGPT_header vPhoneHouseMoving_header vPhoneSecurityGuard_patrol vPhoneSecurityGuard_post',
  'vPhoneWeChat_header vGameVipDialog_header vLoyaltyDialog_role vMassage_back vMassage_emoji_bad vMassage_emoji_good vMassage_emoji_huit',
  'vMassage_emoji_normal vCookDialog_header vMoveBrickStartDialog_role vGameMoveBrickGuideDialog_explain vMoveBrickOverDialog_role',
  'vDiversionStartDialog_role vDiversionOverDialog_role vExpressStartDialog_role vExpressOverDialog_role vAntiqueAskDialog_role',
  'vWarOrderDialog_header vDrivingTestDialog_header vPersonallnformationDialog_header vHouseMovingOverDialog_header',
  'vChineseChessSelfMadeChallengeDialog_enemy vChineseChessSelfMadeChallengeDialog_header spineLifaName spineBase',
);

/** Occasions for a video or an interstitial. */
export const AD_EVENT_DB_ID = ids(
  'int_TakeGarbage int_vExpressInfosDialog int_vPhoneDialog video_ad_disassemble_car video_add_budget video_add_experiment_amount',
  'video_add_farm_hybridization_success video_add_fly_sky_anim_money video_add_fuel video_add_speed_in_subway video_add_speed_in_town',
  'video_add_vote_forecast video_antique_repair_count video_ask_experts video_assign_trust_agein video_bbq_auto video_big_flash_sale_auto',
  'video_big_flash_sale_random_invite video_big_flash_sale_unlock_friend video_brick_buff_left video_car_part_compound video_cata3_add_fish',
  'video_chinese_chess_refresh_challenge video_chinese_chess_repetition_challenge video_cloth_free video_delay_repayment video_delivery_buff',
  'video_disassembly_get_material video_diversion_valuable video_doudizhu_more_turn video_douzizhu_warorder video_experss_recovery_fines',
  'video_express_area video_express_crazy video_express_income_add',
  'video_experiment_over_now video_express_staff_finish_train video_express_staff_high_train video_express_staff_re_train video_express_staff_super',
  'video_express_unlock_lv video_extra_fengyun_coin video_extra_house_coin video_extra_test3_count video_felling_supply_axe',
  'video_flappybird_revive video_free_bingdongdan video_free_bird video_free_get_super_manure video_free_qiyue_tip video_free_recruit',
  'video_free_repay_housingloan video_free_ultrasound video_free_unlock_greenhouse video_free_unlock_grid video_free_unlock_hair_dye',
  'video_free_unlock_merger_Item video_free_vote_forecast video_gamble_buy_stone_refresh video_game_vip_upgrade video_get_move_brick_buff',
  'video_happy_fight_add_prop_suc video_happy_fight_change_robot video_house_move_hand_cart video_i_cook_fire_power video_jinren_ad_mode',
  'video_jinren_immediate_finish video_learn_advance video_lottery_again video_manor_finish_generate video_map_build_custom',
  'video_map_event_over_time video_map_event_supply_goods video_map_vehicle_trail video_massage_tinger video_meituan_vip',
  'video_museum_shop_supply video_new_year_2023_red_bag video_paotui_vip video_peach_garden_add_time video_peach_garden_easy_purify',
  'video_peach_garden_free_hoe video_plate_get_tools video_plate_income_add video_post_send_count video_post_supply_items',
  'video_producer_talent_refresh',
  'video_ranch_breed video_refresh_antique video_refresh_barter_count video_refresh_farm_order video_refresh_mussel video_refresh_radio_news',
  'video_roll_dice video_sand_table_add_belief video_security_parking_hard video_security_post_recovery_fines video_sign_advanced',
  'video_sign_extra video_speed_up_cultivate video_stall_bulk video_stall_online_grid video_stall_online_sell video_stall_yaohe video_steel_double_speed video_steel_worker_speed video_stone_to_save',
  'video_taobao_change video_taobao_change2 video_taobao_change3 video_to_take_jigsaw video_traveler_double_limit video_trial_move',
  'video_trust_refresh video_turntable_free video_umbrella_buff video_unlock_small_game01 video_unlock_stall_grid video_warorder_adreward',
  'video_warorder_levelup video_warorder_unlock video_water_gun_stronger video_year2024_ad_blessing_finish video_year2024_add_blessing_ratio',
  'vi_free_energy video_year2024_get_dragon_wood',
);

/** Named points of the map. */
export const PATH_POINT_DB_ID = ids(
  'BuildingAgriculturalCenter BuildingHospital BuildingRanchCowshedDoor BuildingRanchCowshedStand BuildingRanchGrasslandStand',
  'BuildingRanchSheepfoldStand BuildingRestaurantChina BuildingRestaurantWest Buildinglinic NPCBaomihua NPCBaozi NPCBrickWorker1',
  'NPCBrickWorker3 NPCFishMan NPCGongtou NPCGuDaVuz NPCGuokui NPCHotel NPCNoodles NPCSweetPotate NPCTangRen NPCqiaoqiyue cat1 cat2 cat3',
  'catFeed1 catFeed2 catFeed3 dog1 dog2 dog3 dog4 dog5 dog6 dog7 dog8 dog9 dog10 dog11 dog12 lajichePos1 lajichePos2 materialsFactory',
  'materialsFactoryWorker role school undergroundCollapsePos1 undergroundCollapsePos2 xinnianludian6 xinnianludian7 yangzhuchang',
  'year2024GragonLightDropPos yearPedestrainPos1 yearPedestrainPos3 yearPedestrainPos4 yearPedestrainPos10',
);

/** Skeletons. */
export const SPINE_DB_ID = ids(
  'anmo_bq baoan cj_feng father mianbaoche mother nongzuowu npc_07 npc_21 npc_22 npc_42 sister tuiche zhanglang zhujue_biaoqing zhujue_lifa',
  'zhujue_maozi',
);

/** Animations of pictures. */
export const ANIM_NODE_DB_ID = ids(
  'Quor_bianshen Quor_fightsmoke01 Quor_radarring_01 Quor_stun Quor_tuowei_02 Quor_waterring_01_once Quor_waterring_03 bark barkRvert crow',
);

export const PARTICLE_DB_ID = ids('Zint_star_once_01_1 Quor_star_once_01');

type UpTo<Last extends number, Found extends number[] = []> = Found['length'] extends Last
  ? Found[number] | Last
  : UpTo<Last, [...Found, Found['length']]>;

/** Why an amount changed: `k1` to `k350`. */
export const ITEM_REASON_DB_ID = Object.fromEntries(Array.from({ length: 350 }, (_, i) => [`k${i + 1}`, String(i + 1)])) as {
  readonly [N in Exclude<UpTo<350>, 0> as `k${N}`]: `${N}`;
};
