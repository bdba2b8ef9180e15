/**
 * Ids of items that code refers to, and the kinds of items. `Const` extends this class, so `Const.ITEM_ID_GOLD` works too. Ids above 100000000 begin
 * with the numbers of a kind and a subsystem.
 */
export class ItemConst {
  /**
   * Saves refer to items by these numbers, so changing one would turn an item that a player
   * already owns into another. `ItemId.ts` has its own constant of this name, and the two must
   * stay equal at 2.
   */
  static readonly ITEM_ID_GOLD = 2;
  static readonly ITEM_ID_ENERGY = 3;
  static readonly ITEM_ID_DIAMONDS = 4;
  /**
   * The four fragments take the ids directly after this one: fragment n is 110 + n, so fragment 3
   * is 113.
   */
  static readonly ITEM_ID_PHC = 110;
  static readonly ITEM_ID_PHC_FRAGMENT1 = 111;
  static readonly ITEM_ID_PHC_FRAGMENT2 = 112;
  static readonly ITEM_ID_PHC_FRAGMENT3 = 113;
  static readonly ITEM_ID_PHC_FRAGMENT4 = 114;
  /**
   * No constant here has 115, so this group doesn't follow directly on 114. Inside it the offset
   * is the same as above: fragment n is 116 + n, which gives 117 to 120.
   */
  static readonly ITEM_ID_SKATE = 116;
  static readonly ITEM_ID_SKATE_FRAGMENT1 = 117;
  static readonly ITEM_ID_SKATE_FRAGMENT2 = 118;
  static readonly ITEM_ID_SKATE_FRAGMENT3 = 119;
  static readonly ITEM_ID_SKATE_FRAGMENT4 = 120;
  /**
   * Starts right after the last fragment of the group before, with its own fragments at 122 to
   * 125. There is no room to add a fifth fragment to either neighbour without breaking the offset.
   */
  static readonly ITEM_ID_DPC = 121;
  static readonly ITEM_ID_DPC_FRAGMENT1 = 122;
  static readonly ITEM_ID_DPC_FRAGMENT2 = 123;
  static readonly ITEM_ID_DPC_FRAGMENT3 = 124;
  static readonly ITEM_ID_DPC_FRAGMENT4 = 125;
  static readonly ITEM_ID_LETTER = 5017;
  static readonly ITEM_ID_LOTTERY = 5018;
  /**
   * Eight digits, so it lies below 100000000 and its leading digits say nothing about a kind or
   * subsystem. `ITEM_ID_ANNIVERSARY_2024_CLOTHES` is 129000005, so neither id can be computed from
   * the other.
   */
  static readonly ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT = 10002154;
  static readonly ITEM_ID_FROZEN_BOMB = 10002517;
  static readonly ITEM_ID_SUPER_ULTRASOUND = 10002518;
  /**
   * From here on the ids have nine digits. In this group the first three are 101 and the last six
   * count up from 1: 101 * 1000000 + 1 = 101000001.
   */
  static readonly ITEM_ID_HUB_BG1 = 101000001;
  static readonly ITEM_ID_HUB_BG2 = 101000002;
  static readonly ITEM_ID_RECORD_MOVE = 101000003;
  static readonly ITEM_ID_ROLE_HAT = 101000004;
  /**
   * The last six digits are 003101 and not a small count from 1, so the position inside a group
   * can't be assumed to start at 1.
   */
  static readonly ITEM_ID_UMBRELLA = 104003101;
  static readonly ITEM_ID_FREE_AD_TICKET = 105000001;
  static readonly ITEM_ID_VIDEO_SHARE_COUNT = 105000002;
  static readonly ITEM_ID_RANK_COUNT = 105000003;
  static readonly ITEM_ID_STAGE_COUNT = 105000004;
  static readonly ITEM_ID_CHARM_LIFE_COUNT = 105000005;
  static readonly ITEM_ID_TRUST_COIN = 106000001;
  static readonly ITEM_ID_TRUST_CARD = 106000002;
  static readonly ITEM_ID_NEW_PHONE = 107000001;
  static readonly ITEM_ID_EXPRESS_MANAGE = 109000001;
  static readonly ITEM_ID_DISCOUNT_COUPON = 111000001;
  static readonly ITEM_ID_LOYALTY = 112000001;
  static readonly ITEM_ID_STALL_ONLINE_RENT = 112000002;
  /**
   * The number in the name isn't the last digit of the id: `_1` ends in 3, because 1 and 2 are
   * taken by the two constants above.
   */
  static readonly ITEM_ID_STALL_ONLINE_RENT_1 = 112000003;
  static readonly ITEM_ID_SUPERMARKET_GIFT = 112000004;
  /**
   * For the three house types the id is 113000000 + type, so type 2 is 113000002. The count then
   * goes on at 4 with items that aren't house types.
   */
  static readonly ITEM_ID_HOUSE_TYPE1_CARD = 113000001;
  static readonly ITEM_ID_HOUSE_TYPE2_CARD = 113000002;
  static readonly ITEM_ID_HOUSE_TYPE3_CARD = 113000003;
  static readonly ITEM_ID_RECENT_FIVE_DAY_BILL = 113000004;
  static readonly ITEM_ID_RECENT_TEN_DAY_BILL = 113000005;
  static readonly ITEM_ID_CARD_KEY = 113000006;
  static readonly ITEM_ID_RING = 114000001;
  static readonly ITEM_ID_APPOINTMENT_COUNT = 114000002;
  static readonly ITEM_ID_BUILD_SPEDD_ADD_ITEM = 115000001;
  static readonly ITEM_ID_HOUSE_COIN = 115000002;
  static readonly ITEM_ID_MANOR_SHOVEL = 115000003;
  static readonly ITEM_ID_MANOR_BRICK_GLOVE = 115000004;
  static readonly ITEM_ID_MONEY_TREE_SEED = 115000005;
  static readonly ITEM_ID_AMBASSADOR = 116000001;
  static readonly ITEM_ID_REBUILDING_MEDAL = 116000002;
  static readonly ITEM_ID_FENGYU_COIN = 116000003;
  static readonly ITEM_ID_FLASH_SALE_TICKET = 116000004;
  /**
   * The leading digits jump from 116 to 118. Such a gap doesn't show that ids are free, since this
   * class lists just those that code refers to.
   */
  static readonly ITEM_ID_CAR_PART_SAFE_LOCK = 118000001;
  static readonly ITEM_ID_CAR_TANK = 118000002;
  static readonly ITEM_ID_BICYCLE = 118000003;
  static readonly ITEM_ID_REPORT_BOOK = 121000001;
  static readonly ITEM_ID_MAGNET = 123000001;
  static readonly ITEM_ID_IRON_BOX = 123000002;
  static readonly ITEM_ID_HAIR_DYE_FRAGMENT = 124000001;
  static readonly ITEM_ID_HAIR_MAP = 124000002;
  static readonly ITEM_ID_PET_GENE = 125000001;
  static readonly ITEM_ID_MOONLIGHT_MUSSEL = 126000001;
  static readonly ITEM_ID_CULTURAL_RELIC_DETECTOR = 127000001;
  static readonly ITEM_ID_DETECTOR = 127000002;
  static readonly ITEM_ID_MUSEUM_INTEGRAL = 127000003;
  static readonly ITEM_ID_REPAIR_AD_COUNT = 127000004;
  static readonly ITEM_ID_FLASH_LIGHT = 127000005;
  /**
   * The ids with 129 run without a gap from here to `ITEM_ID_PADDLE`, 129000014, although they
   * belong to several events.
   */
  static readonly ITEM_ID_ANNIVERSARY_WORK_TICKET = 129000001;
  static readonly ITEM_ID_ANNIVERSARY_GOOD_TICKET = 129000002;
  static readonly ITEM_ID_ANNIVERSARY_NPC_BOOK = 129000003;
  static readonly ITEM_ID_ANNIVERSARY_2024_TICKET = 129000004;
  static readonly ITEM_ID_ANNIVERSARY_2024_CLOTHES = 129000005;
  static readonly ITEM_ID_SLINGSHOT = 129000006;
  static readonly ITEM_ID_SLINGSHOT_BULLET = 129000007;
  static readonly ITEM_ID_BLESS_FLOWER = 129000008;
  static readonly ITEM_ID_DRAGON_LIGHT_GIFT = 129000009;
  static readonly ITEM_ID_DRAGON_WOOD = 129000010;
  static readonly ITEM_ID_NEW_YEAR_RED_BAG = 129000011;
  static readonly ITEM_ID_YEAR2024_FU_JIE = 129000012;
  static readonly ITEM_ID_YEAR2024_RED_ENVELOPE = 129000013;
  static readonly ITEM_ID_PADDLE = 129000014;
  static readonly ITEM_ID_POST_ENVELOPE = 130000001;
  static readonly ITEM_ID_ITEM_FRAGMENT = 131000001;
  static readonly ITEM_ID_SKIN_FRAGMENT = 131000002;
  static readonly ITEM_ID_BELIEF_POINT = 132000001;
  static readonly ITEM_ID_HAPPY_FIGHT_GOLD = 133000001;
  static readonly ITEM_ID_HAPPY_FIGHT_ROBOT_EXP = 133000002;

  // Kinds: values of the column `flag` of an item. Saves contain only ids, so the kind of an item can be changed.
  /** Litter, picked up in the street and sold by weight. */
  static readonly ITEM_FLAG_GARBAGE = 1;
  /**
   * A kind and an id are both plain numbers, so the type checker doesn't notice if they are mixed
   * up: 2 is this kind and also the id of gold. Renumbering a kind needs the same change in the
   * column `flag`.
   */
  static readonly ITEM_FLAG_GOODS = 2;
  /** Money, points, coins and tickets. */
  static readonly ITEM_CURRENCY_GOODS = 3;
  /**
   * Follows 3, which `ITEM_CURRENCY_GOODS` holds: that constant is a kind like the others, though
   * its name lacks `FLAG`.
   */
  static readonly ITEM_FLAG_FISH = 4;
  static readonly ITEM_FLAG_FURNITURE = 5;
  /** Items of one festival. */
  static readonly ITEM_FLAG_SEASON = 6;
  static readonly ITEM_FLAG_SECOND_HAND = 7;
  static readonly ITEM_FLAG_TREASURE_IDENTIFICATION = 8;
  static readonly ITEM_FLAG_RAW_STONE = 9;
  static readonly ITEM_FLAG_JADEITE = 10;
  static readonly ITEM_FLAG_PEACH_GARDEN_ORE = 11;
  /**
   * Kinds are consecutive numbers and not bits, so 12 doesn't mean 8 and 4 together. Compare them
   * with `===`, not with `&`.
   */
  static readonly ITEM_FLAG_CAR = 12;
  static readonly ITEM_FLAG_CAR_PART = 13;
  static readonly ITEM_FLAG_MEDAL = 14;
  /** Counters and keepsakes that no list shows: they can't be sold, moved or used up. */
  static readonly ITEM_FLAG_NO_SHOW = 15;
}
