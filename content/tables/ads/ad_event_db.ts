import { offeredIn } from '#content/goods/offeredIn';
import { rows } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { AdEventRow } from '@/game/ads/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** The slot that an event's name begins with. */
const slots = { int: '1', banner: '2', vi: '4', video: '4' } as const;

/** How the game draws them, where the host leaves it to the game. */
const natives: Partial<Record<string, AdEventRow['nativeType']>> = { int: 2, banner: 1 };

/** Videos cost nothing here, so what they give must be rare: one saves twenty minutes of work, a few times a day. Real seconds. */
const video: Partial<AdEventRow> = { successCode: 1, cd: 60, remainCountCopKey: 'video_count_help' };
/** Doubles a pay, or brings money: three times a day, so that one has to choose the right moment. */
const money: Partial<AdEventRow> = { cd: 600, remainCountCopKey: 'video_count_money' };
/** A real one, in which somebody lives through four or so of the game. */
const DAY = 86_400;
/** Worth days of work, and so rare that it is no income, with a ticket neither. */
const luck = (days: number): Partial<AdEventRow> => ({ cd: days * DAY, bRare: true });

/** The first debt is earned by hand: until it is paid nothing doubles a wage, a step or a load. */
const afterDebt: Partial<AdEventRow> = { condition: 'DEBTSPAID>0' };

/** Gives more than the button beside it, which nobody would press if this one cost nothing. */
const onlyFilm: Partial<AdEventRow> = { bOnlyFilm: true };

/** The way on when all others are shut. It is never refused. */
const wayOn: Partial<AdEventRow> = { cd: 0, remainCountCopKey: '' };

const special: Record<string, Partial<AdEventRow>> = {
  // Between two screens: rarely, and never twice within three minutes.
  int_TakeGarbage: { ratio: 10, cd: 180, cdGroup: 'between' },
  int_vExpressInfosDialog: { ratio: 20, cd: 180, cdGroup: 'between' },
  int_vPhoneDialog: { ratio: 10, cd: 180, cdGroup: 'between' },

  // As often as the host wants it, in percent.
  banner_dialog: { ratioFromCopKey: 'ad_banner_ratios' },

  video_reborn: wayOn,
  video_restart_today: wayOn,
  // Waiting costs a tenth, or a film: never nothing.
  video_delay_repayment: { ...wayOn, ...onlyFilm },
  // Puts a bill off by a day, and not night after night: nobody lives in a house for nothing while his money lies in the bank.
  video_free_repay_housingloan: { ...wayOn, ...luck(1) },

  // On a good day the foreman counts twice: a mood, and no right.
  video_double_reard: { ...money, ...afterDebt, ratio: 30 },
  video_shop_treat: money,
  video_add_fly_sky_anim_money: luck(30),
  video_plate_income_add: { ...money, ...afterDebt },
  // All tools in place of one.
  video_plate_get_tools: { ...afterDebt, ...onlyFilm },
  video_extra_house_coin: money,
  video_extra_fengyun_coin: money,
  // Puts the player on his feet, as an hour's pay in the hospital would.
  video_first_aid: money,
  video_free_gold: luck(30),

  // Offers that come up by themselves.
  video_add_speed_in_town: { ...afterDebt, cd: 600 },
  // Boxes of the stall and shelves of the shop in the network, which stay open.
  video_unlock_stall_grid: { cd: 0 },
  video_stall_online_grid: { cd: 0 },
  // Three of them open a game for good, and can be watched one after the other.
  video_unlock_small_game01: { cd: 0 },
  video_trial_move: { cd: 600 },
  video_delivery_buff: { cd: 300 },
  video_get_move_brick_buff: { ...money, ...afterDebt, ...onlyFilm, cd: 60, ratio: 60 },
  video_brick_buff_left: { ...money, ...afterDebt, cd: 300 },
  video_free_qiyue_tip: { cd: 300 },
  // A customer at the stall takes several pieces at his price.
  video_stall_bulk: { ...money, cd: 60 },
  // Everything in the shop goes at once.
  video_stall_online_sell: luck(3),
  // What they advise is sure to bring something.
  video_ask_experts: luck(2),

  // The same work, with a better end.
  video_ad_disassemble_car: onlyFilm,
  video_car_part_compound: onlyFilm,
  video_happy_fight_add_prop_suc: onlyFilm,
  // On a day without a lesson the teacher takes him alone, for the usual fee.
  video_learn_advance: { bHasPrice: true },
  // Lessons and a massage have their prices.
  video_express_staff_high_train: onlyFilm,
  video_massage_tinger: onlyFilm,

  // Somebody for the express station: the best of them cost a day's work.
  video_free_recruit: luck(3),

  // A full shelf in the museum's shop, or something small from a flash sale before its hour: both can be sold again.
  video_museum_shop_supply: luck(1),
  video_taobao_limit: luck(1),

  // Brings the sweeper home, which drives for a day: its next run pays again.
  video_jinren_immediate_finish: luck(1),

  // The town talks of one thing for a week, and of another when somebody has asked for it: not every hour.
  video_refresh_radio_news: luck(1),

  // Three quarters of what a stone has cost, and some cost thousands.
  video_stone_to_save: luck(7),

  // Once a shift: with the help its button goes, too.
  video_auto_out_basket: { cd: 0 },
  video_refresh_tool: { cd: 0 },

  // Land and a house of glass are days of work: one bed in two days, and one greenhouse in two weeks.
  video_free_unlock_grid: luck(2),
  video_free_unlock_greenhouse: luck(14),

  // What stands on a vehicle is always to be seen, and can always be taken off.
  video_disassembly_unlock_slot: { cd: 0, remainCountCopKey: '' },
  video_disassembly_remove_module: { cd: 0, remainCountCopKey: '' },
  // The same parts once more.
  video_disassembly_get_material: money,

  // A steadier hand for mending: it fills up again.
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
