import { offeredIn } from '#content/goods/offeredIn';
import { rows } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { AdEventRow } from '@/game/ads/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** The host's ad slot, by the first word of an event's id. */
const slots = { int: '1', banner: '2', vi: '4', video: '4' } as const;

/** How the game draws an ad if the host leaves that to the game, by slot. */
const natives: Partial<Record<string, AdEventRow['nativeType']>> = { int: 2, banner: 1 };

/** Defaults for videos. They are free here, so a reward saves only some 20 minutes of work, a few times a day. `cd`: real seconds. */
const video: Partial<AdEventRow> = { successCode: 1, cd: 60, remainCountCopKey: 'video_count_help' };
/** For videos that double a wage or bring money: three times a day, so that the player has to choose the right moment. */
const money: Partial<AdEventRow> = { cd: 600, remainCountCopKey: 'video_count_money' };
/** A real day in seconds. A player lives through some four game days in it. */
const DAY = 86_400;
/** For rewards worth days of work. Offered again only after `days` real days, also if the player used a ticket: otherwise they would be an income. */
const luck = (days: number): Partial<AdEventRow> => ({ cd: days * DAY, bRare: true });

/** The player has to earn the first debt without help: until it is paid no video doubles a wage or makes a job easier. */
const afterDebt: Partial<AdEventRow> = { condition: 'DEBTSPAID>0' };

/**
 * For videos that give more than the button beside theirs. Offered only if the host really shows videos: if they were free, no player would press the
 * other button.
 */
const onlyFilm: Partial<AdEventRow> = { bOnlyFilm: true };

/** For videos that are the last way out of a situation: never refused. */
const wayOn: Partial<AdEventRow> = { cd: 0, remainCountCopKey: '' };

const special: Record<string, Partial<AdEventRow>> = {
  // Ads between two screens: rarely, and at most once in three real minutes.
  int_TakeGarbage: { ratio: 10, cd: 180, cdGroup: 'between' },
  int_vExpressInfosDialog: { ratio: 20, cd: 180, cdGroup: 'between' },
  int_vPhoneDialog: { ratio: 10, cd: 180, cdGroup: 'between' },

  // A parameter from the host says how often banners appear, in percent.
  banner_dialog: { ratioFromCopKey: 'ad_banner_ratios' },

  video_reborn: wayOn,
  video_restart_today: wayOn,
  // A creditor waits for a surcharge of a tenth or for a video, never for nothing.
  video_delay_repayment: { ...wayOn, ...onlyFilm },
  // Puts off a bill for a house by a day. Not every night, or a player could live in a house for nothing while the money lies in the bank.
  video_free_repay_housingloan: { ...wayOn, ...luck(1) },

  // Offered after 30 % of the shifts only, so that the player can't count on a doubled wage.
  video_double_reard: { ...money, ...afterDebt, ratio: 30 },
  video_shop_treat: money,
  video_add_fly_sky_anim_money: luck(30),
  video_plate_income_add: { ...money, ...afterDebt },
  // Gives all three tools. Without a video the player takes one of them.
  video_plate_get_tools: { ...afterDebt, ...onlyFilm },
  video_extra_house_coin: money,
  video_extra_fengyun_coin: money,
  // Heals as much as the hospital does for an hour's pay.
  video_first_aid: money,
  video_free_gold: luck(30),

  // Offers that come up by themselves.
  video_add_speed_in_town: { ...afterDebt, cd: 600 },
  // Opens a box of the street stall or a shelf of the online shop for good.
  video_unlock_stall_grid: { cd: 0 },
  video_stall_online_grid: { cd: 0 },
  // Three videos open a game for good, so they can be watched one after the other.
  video_unlock_small_game01: { cd: 0 },
  video_trial_move: { cd: 600 },
  video_delivery_buff: { cd: 300 },
  video_get_move_brick_buff: { ...money, ...afterDebt, ...onlyFilm, cd: 60, ratio: 60 },
  video_brick_buff_left: { ...money, ...afterDebt, cd: 300 },
  video_free_qiyue_tip: { cd: 300 },
  // A customer at the stall buys several pieces at the price that they offer.
  video_stall_bulk: { ...money, cd: 60 },
  // Sells everything in the online shop at once.
  video_stall_online_sell: luck(3),
  // The advice of the experts always pays off.
  video_ask_experts: luck(2),

  // Gives a better result for the same work.
  video_ad_disassemble_car: onlyFilm,
  video_car_part_compound: onlyFilm,
  video_happy_fight_add_prop_suc: onlyFilm,
  // A private lesson on a day without lessons, for the usual fee.
  video_learn_advance: { bHasPrice: true },
  // Without a video the training and the massage cost money.
  video_express_staff_high_train: onlyFilm,
  video_massage_tinger: onlyFilm,

  // Brings a worker for the parcel station for nothing. The best workers cost a day's pay.
  video_free_recruit: luck(3),

  // A full shelf in the museum's shop, or a small item of a flash sale before it begins. Both can be sold again.
  video_museum_shop_supply: luck(1),
  video_taobao_limit: luck(1),

  // Ends the sweeper's run at once. Without the video it takes a day, and each run pays.
  video_jinren_immediate_finish: luck(1),

  // Changes the topic of the town, which otherwise lasts a week.
  video_refresh_radio_news: luck(1),

  // Gives back three quarters of the price of a stone, and some stones cost thousands.
  video_stone_to_save: luck(7),

  // Needs no cool-down: the button goes after its use, so it works once a shift.
  video_auto_out_basket: { cd: 0 },
  video_refresh_tool: { cd: 0 },

  // Land and a greenhouse are worth days of work: one bed in two real days, one greenhouse in two weeks.
  video_free_unlock_grid: luck(2),
  video_free_unlock_greenhouse: luck(14),

  // No limit: players can always look at the parts on their vehicles and take them off.
  video_disassembly_unlock_slot: { cd: 0, remainCountCopKey: '' },
  video_disassembly_remove_module: { cd: 0, remainCountCopKey: '' },
  // Gives the parts of a dismantled vehicle a second time.
  video_disassembly_get_material: money,

  // Makes repairs easier. Its uses come back with time: see `item_recover_db`.
  video_antique_repair_boost: { remainCountCopKey: '', remainCountItemId: ItemConst.ITEM_ID_REPAIR_AD_COUNT },
};

const others = [
  'banner_dialog',
  'video_restart_today',
  'video_reborn',
  'video_double_reard',
  'video_chess_regrat',
  'video_chess_restart',
  'video_cure',
  'video_free_gold',
  'video_auto_out_basket',
  'video_first_aid',
  'video_medicine',
  'video_refresh_tool',
  'video_shop_treat',
  'video_felling_auto_pickup',
  'video_felling_add_speed',
  'video_felling_powerful_axe',
  'video_traveler_speed',
  'video_traveler_identify',
  'video_traveler_refresh',
  'video_pig_quick_load',
  'video_outdoor_live_gift',
];

export default rows(
  'ad_event_db',
  'common',
  [...Object.values(AD_EVENT_DB_ID), ...others].map((id) => {
    const kind = id.split('_')[0]!;
    const slot = slots[kind as keyof typeof slots];
    return {
      id,
      advId: slot,
      adTag: id,
      offeredIn: offeredIn(id),
      ratio: 100,
      ...(natives[kind] && { nativeType: natives[kind] }),
      ...(slot === '4' && video),
      ...special[id],
    };
  }),
);
