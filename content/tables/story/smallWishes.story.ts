/*
 * Builds the table of small wishes that the task card can offer beside the main story. Helper
 * functions turn a number, a condition and some texts into a `Wish`: a row that says when it can
 * come, a step to carry out, and lines of talk. `wish` is the lowest helper; `need`, `meeting` and
 * `saving` call it, and others adjust what those return. The number gives related ids to all three
 * parts. Once `wishes` is filled, the lists at the end take the parts apart again: rows and ids
 * become named exports, steps and talk go out through `wayIn`.
 */
import { cropOf } from '#content/goods/crops';
import { firesideGuests } from '#content/goods/fireside';
import { ROD } from '#content/goods/fish';
import { keepsakes, thingOf } from '#content/goods/keepsakes';
import { NOT_YET_THERE, ON_OWN_LAND } from '#content/goods/manor';
import { LUNCHES, offer } from '#content/goods/offers';
import {
  ACCORDION,
  BRACELET,
  CLOCK,
  COAT,
  FLUTE,
  GUITAR,
  NECKLACE,
  NEW_THING,
  PHONE_PRICE,
  ROOM_JOYS,
  ROOM_THINGS,
  SHOES,
  SUIT,
  TELESCOPE,
  TRACKSUIT,
  tellJoy,
  VEST,
} from '#content/goods/savedFor';
import { BRANCH, join, nights, type Step, series, type Told } from '#content/goods/series/series';
import { asked, story, type Turn } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { FIRST_EVENINGS } from '@/game/story/firstEvenings';
import type { SmallWishRow, StoryRow, Wait } from '@/game/story/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Item ids for `rewardItems` and `gives`. In such a pair the id comes first and the amount second,
 * so `[BAOZI, 1]` is one of them. A wish can hold several pairs: the telescope gives one BAOZI,
 * two POPCORN and two SUGAR.
 */
const BAOZI = 104001002;
const GUOKUI = 104001007;
/**
 * Several talks name this gift in words, for example 茶叶蛋 in wishes 14, 17, 84 and 86. Whoever
 * swaps the reward of such a wish has to change its talk too, and for wish 97 also the line in
 * `thanks`, where the brother speaks of the egg.
 */
const EGG = 104001010;
/**
 * Amounts can be told in words as well: the telescope's talk ends with 两匹糖马, and its `others`
 * holds `[SUGAR, 2]`. The two are written separately, so they have to be kept equal by hand.
 */
const SUGAR = 104001201;
const SKEWER = 104001204;
/**
 * Reward of the evenings by the fire, of the shared supper, of the rest on the bench and of the
 * rug (wish 96). The brother's line for 206_004_960 in `thanks` mentions this gift, so it depends
 * on the rug's reward staying the same.
 */
const SWEET_POTATO = 104001008;
/**
 * Names and ids are matched by position, so a new entry has to go in at the same place on both
 * sides. POPCORN is the second name and takes the second id, 104001202; an id inserted before it
 * would shift each later name to a wrong item without a type error.
 */
const [CAKE, POPCORN, NOODLES, CONGEE, COUGH_DROPS, UMBRELLA] = [104001401, 104001202, 104001014, 104001104, 104001801, 104003101];
/**
 * Two different kinds of id. `OWN_CAR` is a step of the story and is used in `PLOTTASK(...)`,
 * while `JEEP` is an item and is used in `OWNED(...)` and in the deed of wish 39. Both are plain
 * numbers, so the compiler doesn't notice when they are swapped.
 */
const [OWN_CAR, JEEP] = [218_002_030, 10_000_852];
/**
 * A path point to which the card leads the player, not an item. The guitar, the telescope and the
 * accordion share it as the place to buy; the neighbour who wants to see the thing stands
 * elsewhere and is given by `at`.
 */
const BOOKS = 'BuildingBookshop';
/**
 * Money as an item id, for rewards: `[GOLD, 2]` pays two coins, `[GOLD, 1]` one. It has nothing to
 * do with the word GOLD inside condition strings such as `GOLD>=60`, which is read as the amount
 * that the player has.
 */
const GOLD = 2;
/** Effect on the player of showing the stars to a whole street. */
const SHOWN_STARS = 506_004_260;
/** Effect of a bowl of noodles from the first pay. */
const FIRST_BOWL = 506_004_830;
/** Condition of wishes that wait until the son's family has a home of its own, or until day 80. */
const SETTLED = '[LIFE==2||OWNHOUSE()>0||HOUSELOAN>0||DAY>=80]';
/** Holds when the first debt of a life is paid, or when the player has more than enough money for it. */
const PAID = 'DEBTSPAID>0||GOLD>=1100';
/** Condition of wishes that take several days. In the first week the son needs all that he earns for the debt of the van fare. */
const FARE_FIRST = `[LIFE==2||${PAID}]`;
/** Steps that save for a house or wait for the old one. Meanwhile the player wishes for nothing else. */
const FOR_A_HOUSE = [213_006_010, 213_006_020, 213_006_025, 30_000_520, 30_000_530, 30_000_540];
/** Materials for the next house, and conditions: while there is a house to rebuild, and otherwise. */
const [BRICK, GOOD_STEEL, GOOD_WOOD] = [10_002_115, 10_002_119, 10_002_122];
/**
 * The two halves split one need into two texts: wish 19 gives bricks under `REBUILDING`, and wish
 * 2 gives food under `ELSE`. Wishes 20 and 94 are split in the same way. `ELSE` stands in square
 * brackets because it contains `||` and is joined to other conditions with `&&`; without them the
 * `||` would cut the whole condition in two. If one half changes, the other has to change with it,
 * or both needs or neither could come.
 */
const [REBUILDING, ELSE] = ['SINCEFLOOD>0&&TOREBUILD==1', '[SINCEFLOOD==0||TOREBUILD==0]'] as const;
/**
 * A shift with bricks takes 14 of fullness. With these limits the card doesn't call the player hungry after each shift, or when more than half full.
 */
const [HUNGRY, FED_AT] = ['FULL<40&&GOLD>=2', 50] as const;
/** The steps of both lives that ask for the first bed. The sister's comes with her first call. */
const [HIS_BED, HER_BED] = [1054, 30_000_000];
/**
 * Wish 9 ends when the seed is gone: its deed asks for `LESS` than 1 of this item, so planting the
 * only seed, from 1 to 0, fulfils it. It is the reverse of the wishes to buy something, which ask
 * for at least 1.
 */
const SEED = ItemConst.ITEM_ID_MONEY_TREE_SEED;

/**
 * One wish in three parts that belong together through their ids. The helpers pass it on whole,
 * and when they change the row they copy the other two parts along with `...rest`. Only after the
 * table is complete are the parts collected into separate lists.
 */
interface Wish {
  /**
   * When the wish can come and when it is over, with marks such as `bAgain`, `bHour` or
   * `bEvening`. `price` is set only by `saving`, and the lists at the end use it to tell the
   * things to save for from the other wishes.
   */
  row: SmallWishRow;
  /**
   * What `series` makes of the single step. Two places look inside: `evening` changes the first
   * entry of `plot`, and `longedFor` reads `exeMsg` and `param` from the first entry of `base`.
   * Both count on there being one step per wish.
   */
  told: Told;
  /**
   * Empty for a wish without a conversation, such as a meal, a shift of work or the evening by the
   * fire. Meetings have their talk as the deed itself; wishes to save for something have it after
   * the deed, with the neighbour.
   */
  talk: readonly StoryRow[];
}
/**
 * Start of the ids of wishes. The same id serves the row and its step, so a condition elsewhere
 * can ask about a wish with `PLOTTASK(...)`. Wish 36 is 206_004_360, which is how `thanks` at the
 * end refers to it.
 */
const PLOTS = 206_004_000;
/**
 * Start of the ids of the talks. `meeting` and `saving` both add ten times the wish's number, so
 * two wishes with the same number would also share a talk id. Wish 26 has its talk at 306_004_260.
 */
const STORIES = 306_004_000;
/**
 * Start of the ids that `wish` hands to `series`. With the same offset as the other two, the parts
 * of a wish can be recognised by their last digits: 206_004_260, 306_004_260 and 606_004_260 all
 * belong to wish 26. The options `SHOWN_STARS` (26) and `FIRST_BOWL` (83) end in the same way.
 */
const BASES = 606_004_000;

/**
 * Numbers are ten ids apart, so number 91 becomes 206_004_910 and number 134 becomes 206_005_340.
 * Code that needs the id of a wish before the wish exists, such as the condition of the school
 * lunches, calls this instead of writing the id out.
 */
const idOf = (number: number): number => PLOTS + 10 * number;
/** Number of the first of seven wishes by 暖叔's fire, one for each weekday from Sunday on. */
const FIRESIDE = 71;
/**
 * Of these five, the first four are needed again by name in `everyday`; `BENCH` is left out there.
 * Each of the first two has a later counterpart: `BED` and `MORE_WORK` hold while `DAY<20`,
 * `LATER_BED` and `LATER_WORK` from day 20 on, so the two texts for the same thing never hold on
 * the same day. Being in the nineties, they give way to meals and chores with low numbers.
 */
const [BED, MORE_WORK, LATER_BED, LATER_WORK, BENCH] = [91, 92, 93, 94, 95];
/**
 * Named because this wish asks about itself: its condition for coming again contains its own id
 * twice, in `PLOTTASK(...)` and in `NIGHTS(...)`. With the number in one place, those and the wish
 * itself can't drift apart.
 */
const SCHOOL = 134;
/** Day from which the wishes for a bed and for more work have other texts, because the player no longer works just to eat. */
const FED = 20;

/** `number` must never change, because saves remember it. */
const wish = (number: number, when: Omit<SmallWishRow, 'id'>, step: Omit<Step, 'id'>, talk: readonly StoryRow[] = []): Wish => {
  // Worked out once for both the row and the step. If the two ids differed, a question about the
  // step, such as `PLOTTASK(206005340)`, would no longer be about the wish that the row offers.
  const id = idOf(number);
  // `when` and `step` are typed without `id`, so a caller can't replace the computed one by
  // accident. The list given to `series` has exactly one step, because a small wish is done in one
  // go. `talk` is passed on untouched; its ids have been set by the caller, through `story`.
  return { row: { id, ...when }, told: series(BASES + 10 * number, BRANCH, [{ id, ...step }]), talk };
};

/**
 * A step as the callers of `need` write it. The id is missing because `wish` adds it, and
 * `preTitle` may be left out because `need` puts 今天： in front. Only the rest on the bench brings
 * its own, 17点前：, and it wins because the step is spread after the default.
 */
type Need = Omit<Step, 'id' | 'preTitle'> & { preTitle?: string };
/** Returns a need of the day, such as a meal. It can come again each day. */
const need = (number: number, when: string, over: string, step: Need): Wish =>
  wish(number, { when, over, bAgain: true }, { preTitle: '今天：', ...step });
/** Returns a need of the day that is met by falling asleep. */
const ofNight = (...day: Parameters<typeof need>): Wish => {
  // The arguments go to `need` as they came, and their type is taken from it, so a new parameter
  // there is accepted here at once. Only the row is changed afterwards; `rest` holds the step and
  // the talk.
  const { row, ...rest } = need(...day);
  // A new row with one mark added; `bAgain` from `need` stays, so the wish can come again the next
  // day. The two wishes made this way take their deed from `nights(1)`, which they spread into the
  // step instead of writing a `deed`.
  return { row: { ...row, bOfNight: true }, ...rest };
};
/** Returns a need that comes at its hours, even if another wish has already come today. */
const hourly = (number: number, when: string, over: string, step: Need, ends: Pick<SmallWishRow, 'until' | 'ends'> = {}): Wish => {
  // `ends` isn't passed on to `need`, because it belongs to the row and not to the step. The
  // wishes for a bed and for more work leave it out and so have no hour at which they run out.
  const { row, ...rest } = need(number, when, over, step);
  // `ends` is spread last and can add an hour and a text for when it passes. The bench uses both:
  // it is offered from 14 to 16.5 o'clock, runs until 17, and then shows 天快黑了，长椅明天还在. The half
  // hour between 16.5 and 17 leaves a player who has just been offered it some time to get there.
  return { row: { ...row, bHour: true, ...ends }, ...rest };
};

/**
 * Describes one neighbour with one conversation. `meeting` and `evening` take it as it is, and
 * `Witness` borrows the place, the first words, the talk and the gift from it, so a change to one
 * of those four fields also reaches the wishes to save for something.
 */
interface Meeting {
  /** Path point, and the person there who speaks. */
  at: string;
  /**
   * An extra condition. `meeting` uses it as the whole condition of the row, which is why the
   * first afternoons pass the result of `afternoon` here. `evening` takes it out and joins it to
   * the hours with `&&`, so there a condition with `||` needs square brackets round it, or the
   * hours would no longer apply to all of it.
   */
  when?: string;
  /**
   * This text and the two below reach the step unchanged: `meeting` takes out the fields that it
   * handles itself and spreads what is left as `words`. `minutes` travels the same way, so a new
   * field with the same name in `Step` needs no extra code.
   */
  title: string;
  shortDesc: string;
  desc: string;
  /** The player's first words: at most eight characters. */
  asks: string;
  /**
   * The turns in the order in which they are spoken: who speaks, the words and, if the player may
   * choose, a list of answers. A speaker can have a mood after a slash, as in `tang/smile`; `null`
   * marks a turn that tells what happens. An answer can also carry the id of an option, as with
   * the first bowl of noodles.
   */
  talk: readonly Turn[];
  /**
   * Required for a meeting, since the gift is its only reward. `Witness` makes it optional, for
   * neighbours who have received the thing themselves. It is a single pair here; `meeting` wraps
   * it in a list, because a step can have several rewards.
   */
  gives: [itemId: number, amount: number];
  /** Minutes that the player sits down there. */
  minutes?: number;
}
/** Returns a wish to meet a useful neighbour near the player's way. */
function meeting(number: number, { at, when = '', asks, talk, gives, ...words }: Meeting): Wish {
  // Used three times below: the deed waits for this talk to end, the step starts it, and `story`
  // builds it. All three have to be the same id, otherwise the player could hear the talk to its
  // end and the wish would stay open. Wish 11 gets 306_004_110.
  const storyId = STORIES + 10 * number;
  // The talk is the deed: nothing is bought or fetched, the step is met when story `storyId` is
  // finished. `at` is used both as the path point that the card leads to and as the tag of the
  // person there, so it has to be valid as both. `words` comes after `preTitle` but before the
  // fixed fields, so texts can't displace the deed or the place.
  const step: Omit<Step, 'id'> = {
    preTitle: '顺路：',
    ...words,
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', storyId],
    receiveTaskPathPointId: at,
    executeTaskNpcTag: at,
    executeTitle: asks,
    executeTaskStoryId: storyId,
    rewardItems: [gives],
  };
  // The row has a condition and nothing else: no `bAgain`, no end and no hour. `evening` relies on
  // this and adds its own hours to the row that it gets back.
  return wish(number, { when }, step, story(storyId, talk));
}
/**
 * Hours before the end of a meeting from which on it isn't offered, because the player has to read about it and get there. For a short meeting it is
 * half of its length.
 */
const ON_THE_WAY = 1;
/** `ON_THE_WAY` for people round the square. */
const NEARBY = 0.3;
/**
 * Condition for the meetings of the first afternoons: two or three a day, one after the other. In the morning there is work, and the sister arrives
 * in the evening.
 */
const afternoon = (day: number, hour: number): string => `[DAY>1||LIFE==1]&&[DAY>${FIRST_EVENINGS}||DAY>=${day}&&HOUR>=${hour}]&&HOUR<${21 - NEARBY}`;
/** On the day of arrival the player needs a bed before anything else. */
const BED_FIRST = '[DAY>1||BED==1]';
/** Returns an hour in words: 20.5 is "20点半". */
const hourOf = (hour: number): string => `${Math.floor(hour)}点${hour % 1 ? '半' : ''}`;
/**
 * Returns a meeting between two hours of an evening. The second may be a half hour, such as 20.5. If the player misses the meeting, it comes again on
 * another evening.
 */
function evening(number: number, [from, to]: readonly [from: number, to: number], { when, ...whom }: Meeting): Wish {
  // `when` has been taken out of `whom`, so the meeting is built without it and the condition is
  // put together below, with the hours in front. The step, the talk and the gift are the same as
  // for a meeting in the afternoon.
  const { row, told, talk } = meeting(number, whom);
  // The first entry is the only one, because `wish` makes a series of one step. It is the object
  // inside `told`, not a copy, and the next line depends on that.
  const [step] = told.plot;
  // Replaces 顺路： by the hour at which the meeting ends; with `to` = 20.5 the card says 20点半前：. The
  // step is changed in place, so `told` can be returned as it is. This has to happen before `join`
  // gathers the series at the end, which holds because the table is filled first.
  Object.assign(step!, { preTitle: `${hourOf(to)}前：` });
  // The offer stops before the meeting does. For 17 to 20.5 the margin is min(1, 1.75) = 1, so it
  // is offered until 19.5; for 17 to 18 it is min(1, 0.5) = 0.5, so until 17.5. A player who has
  // accepted still has until `to`. `over` holds before `from`, that is, when the clock has gone
  // round to another day. `...row` comes first so that the new `when` replaces the one from
  // `meeting`. In a flood of stage 3 or more, no evening is offered.
  return {
    row: {
      ...row,
      when: `HOUR>=${from}&&HOUR<${to - Math.min(ON_THE_WAY, (to - from) / 2)}&&FLOODSTAGE<3&&${BED_FIRST}${when ? `&&${when}` : ''}`,
      over: `HOUR<${from}`,
      until: to,
      bEvening: true,
    },
    told,
    talk,
  };
}

/**
 * The neighbour who wants to see what the player has bought: their place, the talk, and their gift. `others`: more gifts. `waits`: what the player
 * must wait for before the visit. Without `gives` the thing was bought for the neighbour, who thanks the player in another way.
 */
type Witness = Pick<Meeting, 'at' | 'asks' | 'talk'> &
  Partial<Pick<Meeting, 'gives'>> & { others?: readonly Meeting['gives'][]; waits?: readonly Wait[] };
/** When the wish can come: the first day, the price in 元, and a condition under which the thing is of use. */
type Reach = readonly [day: number, price: number, when?: string];
/**
 * What a caller of `saving` writes about the thing. `id`, `preTitle` and `rewardItems` are left
 * out because the helpers fill them in. `brings` isn't part of a step: it says what the thing is
 * good for and goes into the row, next to the price.
 */
type Longing = Omit<Step, 'id' | 'preTitle' | 'rewardItems'> & { brings: string };

/** A flooded shop sells nothing to save for. */
const [DRY, WET] = ['FLOODSTAGE<3', 'FLOODSTAGE>=3'] as const;
/** Turns words about what there is to do into words about what was done: "给汤婶换口锅，1900块" becomes "给汤婶换了口锅。" */
const doneOf = (shortDesc = ''): string => `${shortDesc.replace(/^%taobao|，.*$/g, '').replace(/买|租下?|换|添|配|打|赎回|补满|修好|捐/, '$&了')}。`;
/** Returns a wish for something expensive. It stays on the task card until the player owns the thing, and then a neighbour wants to see it. */
function saving(
  number: number,
  [day, price, when]: Reach,
  { brings, ...words }: Longing,
  { at, asks, talk, gives, others = [], waits }: Witness,
): Wish {
  // Unlike in `meeting`, this talk isn't the deed. The deed is to own, rent or give something; the
  // talk belongs to the end of the step, when the player goes to the neighbour at `at`. It uses
  // the same formula for the id, so the talk of wish 21 is 306_004_210.
  const storyId = STORIES + 10 * number;
  // Becomes one condition for each step in `FOR_A_HOUSE`, joined with `&&`:
  // `PLOTTASK(213006010)!=2&&PLOTTASK(213006020)!=2` and so on. A single step that stands at 2 is
  // enough to keep the wish from being offered. A step added to that list takes effect here
  // without further changes.
  const free = FOR_A_HOUSE.map((id) => `PLOTTASK(${id})!=2`).join('&&');
  // The first half, from `words`, leads to the shop and names the deed; the second half leads to
  // the neighbour. `gives` and `waits` are added only if present. `others` is added only together
  // with `gives`, so further gifts need a first one. Wish 133 and the gifts for neighbours have no
  // `gives`, and their steps therefore get no `rewardItems`.
  const step: Omit<Step, 'id'> = {
    preTitle: '惦记：',
    ...words,
    finisTaskNpcTag: at,
    finishTaskPathPoint: at,
    finishTitle: asks,
    finisTaskStoryId: storyId,
    ...(gives && { rewardItems: [gives, ...others] }),
    ...(waits && { waits }),
  };
  // When the shop is flooded, the player also gives up a wish for which they have begun to save.
  const over = when?.startsWith(DRY) ? { over: WET } : {};
  // The parts of the condition are joined with `&&`, so a `when` containing `||` has to come in
  // square brackets, as `FARE_FIRST` does. For the electric bike this gives
  // `DAY>=20&&FLOODSTAGE<3&&OWNED(...)==0&&[LIFE==2||DAY>=29]`, followed by the steps for a house.
  // Its `event` is made from 买辆电瓶车，%short1600 and reads 买了辆电瓶车。 The end on a flood is found by
  // comparing the start of the text, so a helper that wants it has to put `DRY` first. `price`
  // must not be 0, or the lists at the end would pass over the wish.
  return wish(
    number,
    { when: `DAY>=${day}${when ? `&&${when}` : ''}&&${free}`, price, brings, event: doneOf(words.shortDesc), ...over },
    step,
    story(storyId, talk),
  );
}
/**
 * Builds a wish to buy an item. `DRY` stands first in the condition because `saving` looks for it
 * there and then lets the wish end in a flood; an extra condition goes behind it. `OWNED(...)==0`
 * keeps the wish from coming to a player who already has the thing, and the deed is met from one
 * piece on. The item's id is turned into text because the deed takes it as a parameter. Such
 * wishes also put their item into `longedFor`.
 */
const longing = (number: number, itemId: number, [day, price, when]: Reach, words: Omit<Longing, 'deed'>, witness: Witness): Wish =>
  saving(
    number,
    [day, price, `${DRY}&&OWNED(${itemId})==0${when ? `&&${when}` : ''}`],
    { ...words, deed: ['MSG_HAVE_ITEM', String(itemId), 'GREATOREQUAL', 1] },
    witness,
  );
/** Returns a wish for something that makes the rented room less bare. It costs an hour's pay, because the sister is saving for the old house. */
const forRoom = (
  number: number,
  itemId: number,
  price: number,
  event: string,
  words: Omit<Longing, 'deed'>,
  witness: Pick<Witness, 'asks' | 'talk' | 'gives'>,
): Wish => {
  // `saving` does the main work, and only its row is reworked below. The place to buy is the
  // furniture shop for each of these things, and the talk takes place in the rented room, so the
  // callers give neither. `waits` holds the visit back until there is a room, because the thing
  // could be bought and the room given up before it is shown.
  const { row, ...rest } = saving(
    number,
    [45, price],
    { ...words, deed: ['MSG_HAVE_ITEM', String(itemId), 'GREATOREQUAL', 1], receiveTaskPathPointId: 'BuildingFurnitureShop' },
    { at: 'BuildingRentedhouse', waits: [['ROOM>0', '先租间出租屋，才有地方放']], ...witness },
  );
  // The condition from `saving` is replaced as a whole, so the steps in `FOR_A_HOUSE` don't hold
  // these wishes back: they may come while the family saves for the old house. The day that counts
  // is the 45 written here. `over` is the other side of `ROOM==1&&OWNHOUSE()==0`, so a wish for
  // the rented room ends when the player has another room, none, or a house. `event` is given by
  // the caller, because 买灯陪小满看书 can't be turned into a good sentence about the past by adding 了.
  return {
    row: { ...row, event, when: `LIFE==2&&DAY>=45&&ROOM==1&&OWNHOUSE()==0&&OWNED(${itemId})==0`, over: 'ROOM!=1||OWNHOUSE()>0', bSmall: true },
    ...rest,
  };
};
/** Returns a wish for a rented room of this kind, for a player without a house. */
const room = (number: number, kind: 1 | 2, [day, price, when]: Reach, words: Omit<Longing, 'deed'>, witness: Witness): Wish =>
  saving(
    number,
    [day, price, `${DRY}&&ROOM<${kind}&&OWNHOUSE()==0&&HOUSELOAN==0${when ? `&&${when}` : ''}`],
    { ...words, deed: ['MSG_RENT_HOUSE', '', 'GREATOREQUAL', kind], receiveTaskPathPointId: 'BuildingRentedhouse' },
    witness,
  );
/** Returns a wish to give money to the town, which thanks with a badge. */
const giving = (number: number, badge: number, [price, when]: readonly [number, string], words: Omit<Longing, 'deed'>, witness: Witness): Wish =>
  saving(
    number,
    [1, price, `OWNED(${badge})==0&&${when}`],
    { ...words, deed: ['MSG_HAVE_ITEM', String(badge), 'GREATOREQUAL', 1], receiveTaskPathPointId: 'BuildingConvenienceCenter' },
    witness,
  );

/** Lets a wish come again after the condition `over` has held. */
const again = (over: string, { row, ...rest }: Wish): Wish => ({ row: { ...row, over, bAgain: true }, ...rest });

/**
 * All wishes: small tasks for the hours in which the main story has none. At any time the card shows a need of the day or a neighbour to meet, and
 * beside it an invitation each evening and something to save for. Of several wishes whose conditions hold, the one with the lowest number is offered.
 * @piece stories
 */
const wishes: readonly Wish[] = [
  hourly(1, `HOUR>=15&&BED==0&&PLOTTASK(${HIS_BED})!=2&&PLOTTASK(${HER_BED})!=2&&[LIFE==1||DAY>1]`, `BED==1||HOUR<15||PLOTTASK(${HIS_BED})==2`, {
    title: '今晚睡哪儿',
    shortDesc: '去好再来宾馆订一张床',
    desc: '半天过去了。长椅不要钱，要腰。宋姐那儿的床会叫，可是不透风。',
    tip: '晚上九点全城熄灯，没订床的只剩长椅。',
    deed: ['MSG_SELECT_HOTEL', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'BuildingHotel',
    rewardItems: [[GOLD, 2]],
  }),
  need(2, `${HUNGRY}&&${ELSE}`, 'GOLD<2', {
    title: '肚子饿了',
    shortDesc: '%food，饱腹%c/%m',
    desc: '肚子叫了一声，旁边的狗抬头看了你一眼。它以为你认识它。',
    tip: '背包里有吃的就先吃，街上的摊子也都热着。',
    deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', FED_AT],
    receiveTaskPathPointId: 'NPCBaozi',
    rewardItems: [[BAOZI, 1]],
  }),
  need(19, `${HUNGRY}&&${REBUILDING}`, 'GOLD<2', {
    title: '空肚子搬不动砖',
    shortDesc: '%food，饱腹%c/%m',
    desc: '肚子叫了一声，隔壁帐篷也叫了一声。有人在你门口码了几块砖，压着张条：吃饱再搬。',
    tip: '背包里有吃的就先吃，街上的摊子也都热着。砖归你，哪家用得上就给哪家。',
    deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', FED_AT],
    receiveTaskPathPointId: 'NPCBaozi',
    rewardItems: [[BRICK, 8]],
  }),
  need(3, 'FARMTHIRST>0&&HOUR<18', 'FARMTHIRST==0', {
    title: '菜地渴了',
    shortDesc: '给干了的地浇一次水',
    desc: '土裂了一道口子，像张着嘴。菜不喊，它们在等你自己想起来。',
    tip: '拿上洒水壶，站到发白的那块地上，点“浇水”。',
    deed: ['MSG_FARM_WATER', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'farmField',
    rewardItems: [[cropOf('白菜').seedId, 1]],
  }),
  need(4, 'FARMORDERS>0&&HOUR<18', 'FARMORDERS==0', {
    title: '有人等着吃菜',
    shortDesc: '到助农中心交一张订单',
    desc: '你兜里的菜，正好是别人惦记的那几棵。菜自己也听说了。',
    tip: '助农中心的订菜板上，点开凑得齐的那张，交货。',
    deed: ['MSG_FINISH_FARM_ORDER', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'BuildingAgriculturalCenter',
    rewardItems: [[cropOf('白菜').seedId, 2]],
  }),
  need(5, 'GROWS==1&&FARMRIPE>0&&PLOTTASK(211001020)>2&&HOUR<18', 'FARMIDLE==0', {
    title: '地不爱闲着',
    shortDesc: '收了熟的，再种 %c/%m 块',
    desc: '熟了的睁着眼，空着的长着草。两样都在等你，草等得比较高兴。',
    tip: '熟的站上去点“收获”；空地先翻土，再播种。种子谷技术员那儿有。',
    deed: ['MSG_DO_SEEDING', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'ownBeds',
    rewardItems: [[cropOf('白菜').seedId, 1]],
  }),
  need(6, 'RANCHCALLS>0&&HOUR<18', 'RANCHCALLS==0', {
    title: '牲口要人摸',
    shortDesc: '去牧场摸摸它',
    desc: '它站在门口，把头低到正好够得着的地方，已经低了半天。',
    tip: '头上冒出一只手的，走过去点一下。',
    deed: ['MSG_RANCH_TOUCH_CATTLE', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'waitingCattle',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(7, 'SINCEFLOOD==0&&RANCHOUT>0&&HOUR>=18', 'SINCEFLOOD>0||RANCHOUT==0', {
    title: '天黑了，回家了',
    shortDesc: '把外面的牲口赶回棚',
    desc: '草场上还有几个影子。有的在吃草，有的在看星星，有的在等人叫。',
    tip: '在牛棚和羊圈的牌子上点“收牧”。在外头过夜的，不一定找得回来。',
    deed: ['MSG_RANCH_CATTLE_BACK_TO_COWSHED', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'BuildingRanchCowshedDoor',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(8, 'SINCEFLOOD==0&&RANCHIN>0&&HOUR>=8&&HOUR<14', 'SINCEFLOOD>0||RANCHIN==0', {
    title: '牲口想出门',
    shortDesc: '去牧场放牧',
    desc: '门缝里挤出来一个鼻子，闻了闻今天的草，又缩回去叹了口气。',
    tip: '在牛棚或者羊圈的牌子上点“放牧”，它们自己认得路。',
    deed: ['MSG_RANCH_OPEN_COWSHED', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'BuildingRanchCowshedDoor',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(9, `ITEM(${SEED})>0&&MONEYTREE==0&&HOUR<18`, `MONEYTREE==1&&ITEM(${SEED})>0`, {
    title: '把种子种下去',
    shortDesc: '去江滨种下发财树',
    desc: '它在包里滚过来，滚过去，挨着谁谁就发痒。该给它找块地了。',
    tip: '江滨的步道上，靠桥的那块土在发光。走过去，点“查看”。',
    deed: ['MSG_HAVE_ITEM', String(SEED), 'LESS', 1],
    receiveTaskPathPointId: 'MoneyTreeBefore',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(31, 'TRICYCLE==1&&OLDGOODS==0&&HOUR>=8&&HOUR<17&&GOLD>=60&&OLDOFFERS==1', 'OLDGOODS>0||HOUR>=20', {
    title: '三轮车闲着',
    shortDesc: '骑上三轮，收一件旧货',
    desc: '车停在谢师傅门口，铃铛自己响了一下。风按的，可你听着像在叫你。',
    tip: '看着哪儿不对劲就问哪儿，便宜了再买。都收完了，明早再来，街坊夜里会翻箱底。',
    deed: ['MSG_SECOND_HAND_RECYCLE', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'BuildingRepair',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(40, 'OLDGOODS>0&&HOUR>=8&&HOUR<19', 'OLDGOODS==0', {
    title: '旧货等着修',
    shortDesc: '去老板来修，把旧货修好卖掉',
    desc: '收来的旧东西在包里自己响了一声，像在问：到了没有？',
    tip: '跟谢师傅点“卖旧货”。他先修，修好了价钱高；不修也能卖。',
    deed: ['MSG_SELL_SECOND_HAND_ITEM', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'BuildingRepair',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(10, 'RANCH==1&&RUINED(36)==0&&RANCHANIMALS==0&&PLOTTASK(219001030)>2&&HOUR<15&&GOLD>=60', 'RANCHANIMALS>0||HOUR>=18', {
    title: '牧场缺个伙计',
    shortDesc: '到助农中心挑个新伙计',
    desc: '草长到膝盖高，没有谁低头。栅栏门开着，风自己进去，又自己出来。',
    tip: '助农中心后院，点“买牲口”。鸡六十，牛一千二，名字不要钱。',
    deed: ['MSG_RANCH_NEW_CATTLE_ENTER', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'newCattle',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),

  meeting(11, {
    when: afternoon(1, 15),
    at: 'NPCTangRen',
    title: '一只什么',
    shortDesc: '请唐老爹捏个糖人',
    desc: '唐老爹从来不问你要什么。他看你一眼，手就动了。',
    asks: '给我捏一个',
    talk: [
      ['tangdie', '手伸出来我瞧瞧。……嗯，茧子是新长的，还没取名字。'],
      ['role/smile', '您这是看手相，还是捏糖？'],
      ['tangdie/happy', '一样。给，一匹马。等茧子老了再来，我给你捏个人。'],
    ],
    gives: [SUGAR, 1],
  }),
  meeting(12, {
    when: afternoon(1, 16),
    at: 'NPCGuokui',
    title: '响的那个摊',
    shortDesc: '去看邱师傅摔锅盔',
    desc: '半条街都听得见“啪”的一声。有人说是放炮，有人说是吵架，其实是面。',
    asks: '您摔什么呢',
    talk: [
      [
        'qiu',
        '（啪！）你怕响？（啪！）',
        [
          ['怕', '有一点。'],
          ['不怕', '不怕，我家那边打雷比这响。'],
        ],
      ],
      ['qiu/smile', '（啪！）饼也怕，所以它熟得快。'],
      ['qiu/happy', '这个摔裂了，卖相不好，味道更好。拿走！（啪！）'],
    ],
    gives: [GUOKUI, 1],
  }),
  meeting(13, {
    when: afternoon(2, 14),
    at: 'BuildingZhongLou',
    title: '刚到的人',
    shortDesc: '去永兴钟楼底下站站',
    desc: '全城约人都约在钟楼底下。来得最早的那个，和来得最晚的那个，说的是同一句话。',
    asks: '站一会儿',
    talk: [
      [null, '钟楼底下的石板，磨出了七双脚印，都是等人等出来的。你挑了一双，站上去。'],
      [
        null,
        '过来一个人，看看表，站上旁边那双：“你也刚到？”',
        [
          ['刚到', '刚到。'],
          ['来了有一阵了', '来了有一阵了。'],
        ],
      ],
      [null, '他点点头，放心了。走的时候，他等的人拍了拍你的肩膀，塞给你两块钱，说车费还你。'],
    ],
    gives: [GOLD, 2],
  }),
  meeting(14, {
    when: afternoon(2, 15),
    at: 'NPCStore',
    title: '看看不要钱',
    shortDesc: '进有福杂货转一圈',
    desc: '小贾看谁都像贵客。看久了，你自己也会信一会儿。',
    asks: '我就看看',
    talk: [
      ['jia/happy', '哎哟！贵客！你看这把伞，跟你多配！'],
      [
        'jia/smile',
        '拿着，拿着试试！',
        [
          ['今天用不上', '今天又用不上。'],
          ['多少钱', '多少钱？'],
        ],
      ],
      ['jia/sad', '用不上，所以便宜！等用上了，就是另一个价了！'],
      ['role/talk', '……那等下了，我跑快点。'],
      ['jia/happy', '跑得快也是本事！来，茶叶蛋拿一个，下回真买啊！'],
    ],
    gives: [EGG, 1],
  }),
  meeting(15, {
    when: afternoon(2, 16),
    at: 'BuildingPark',
    title: '三缺一',
    shortDesc: '去街心公园看人打牌',
    desc: '街心公园有一张石桌，四个石凳，坐着三个人。他们已经等了一个上午，也可能是一年。',
    asks: '还缺人吗',
    talk: [
      [
        'ge',
        '来得正好！要不要？',
        [
          ['要', '要！'],
          ['要不起', '要不起。'],
        ],
      ],
      ['ge/happy', '懂规矩！坐！……牌呢？谁拿牌了？'],
      [null, '四个人互相看了看。原来他们缺的不是人。'],
      ['ge/smile', '那就歇着。包子吃一个，这个你要得起。'],
    ],
    gives: [BAOZI, 1],
  }),
  meeting(16, {
    when: afternoon(3, 14),
    at: 'BuildingToilet',
    title: '一块钱的消息',
    shortDesc: '找翟姨打听点新鲜事',
    desc: '一元公厕，进去一块，消息也一块。有人专门来听消息，顺便上个厕所。',
    asks: '有什么新鲜事',
    talk: [
      ['zhai', '消息一块一条。头一回来的，送一条。'],
      ['role/smile', '什么消息？'],
      ['zhai/talk', '街上来了个搬砖的，买包子专挑破皮的，还跟蒸笼说谢谢。'],
      ['role/wow', '……那好像是我。'],
      ['zhai/happy', '哟！本人来了！那你再说点，我给你两块。'],
    ],
    gives: [GOLD, 2],
  }),
  meeting(17, {
    when: afternoon(3, 15),
    at: 'BuildingSuperMarket',
    title: '永远打折',
    shortDesc: '去满满超市看看价钱',
    desc: '满满超市的鸡蛋天天打折。有人从去年记到今年，也没见过它原来的价。',
    asks: '鸡蛋原价多少',
    talk: [
      ['ruan/happy', '今天鸡蛋打折，明天也打！'],
      ['role/talk', '那原价是多少？'],
      ['ruan/wow', '原价？……你等等，我去问问老板。'],
      [null, '过了很久，她拿着一个茶叶蛋回来了。'],
      ['ruan/smile', '老板也不知道。他说，头一个问的人，送一个。'],
    ],
    gives: [EGG, 1],
  }),
  evening(18, [17, 20.5], {
    at: 'BuildingNightMarket',
    title: '会唱歌的肉',
    shortDesc: '去老街夜市，听烤串唱歌',
    desc: '天一暗，老街夜市就亮了。最里头那个摊子有人在唱歌，走近一看，嘴闭着。',
    asks: '谁在唱歌',
    talk: [
      ['maimaiti', '嘘。听。'],
      ['role/talk', '滋滋的。'],
      ['maimaiti/smile', '那是高音。低音还要再烤两分钟。'],
      [null, '两分钟以后，真的低了下去。'],
      ['maimaiti/happy', '会听的人不多。这一串，门票。'],
    ],
    minutes: 20,
    gives: [SKEWER, 1],
  }),
  evening(83, [18, 20.5], {
    when: 'LIFE==1&&DAY==1&&GOLD>=8',
    at: 'NPCNoodles',
    title: '自己挣的那碗',
    shortDesc: '去汤婶面摊，请自己吃一碗',
    desc: '今天的工钱还在兜里，一块没花，走路都硌腿。汤婶的锅开了，热气拐了个弯，先来找你。',
    asks: '来碗八块的',
    talk: [
      ['tang', '头一天的工钱？那这碗我下慢点。'],
      ['role/talk', '为什么慢？'],
      [
        'tang/smile',
        '头一碗自己挣的，一辈子就一碗。你想好了？',
        [
          ['想好了', '想好了。八块，您数数。', undefined, FIRST_BOWL, { words: '不数。……趁热，汤也是你的，碗不是。' }],
          asked('今天先闻闻', '闻不要钱。香不香？……香就记着，它明天还在。'),
        ],
      ],
      ['tang/happy', '蛋拿着，明早吃。到了明早，你在永兴就有昨天了。'],
    ],
    gives: [EGG, 1],
  }),
  evening(61, [17, 20.5], {
    at: 'NPCBaomihua',
    title: '今天最后一响',
    shortDesc: '去爆米花摊听最后一锅响',
    desc: '天暗下来，孩子们在花爷的炉子前站成半圈，手都捂在耳朵上。最响的那一锅，他每天留到最后。',
    asks: '还没响吧',
    talk: [
      ['hua', '啊？想啊？想也得等，还差半分钟！'],
      ['role/smile', '我捂好了。'],
      [null, '砰。整条街跳了一下，然后都笑了。'],
      ['hua/happy', '你看，今天有什么不痛快，刚才那一下，都替你喊出去了。'],
    ],
    gives: [POPCORN, 1],
  }),
  evening(62, [19, 21], {
    at: 'NPCBeggar',
    title: '唱完这段就收摊',
    shortDesc: '去老街夜市听老七唱歌',
    desc: '灯一亮，老七就从钟楼底下搬到夜市门口。白天他坐着，晚上他站着唱。',
    asks: '我来听一段',
    talk: [
      ['laoqi/smile', '当年啊——我也有家店——'],
      ['role/talk', '然后呢？'],
      ['laoqi', '没有然后。词就这一句，后面是拍子。你拍。'],
      [null, '你拍了。旁边吃串的也拍了，用的是筷子。'],
      ['laoqi/happy', '今晚人多！这两块你拿着。拍子也是手艺，手艺不白干。'],
    ],
    minutes: 20,
    gives: [GOLD, 2],
  }),
  evening(63, [17, 20.5], {
    at: 'NPCSweetPotate',
    title: '炉底下那一个',
    shortDesc: '去烤红薯摊看暖叔收炉',
    desc: '收炉以前，暖叔总要把手伸进炉底摸一摸。摸着了，他就笑；摸不着，他也笑。',
    asks: '底下还有吗',
    talk: [
      ['nuan', '你来。手小，你摸。'],
      ['role/wow', '有一个！……烫！'],
      ['nuan/smile', '烤了一天，谁挑都没挑上它。这种最甜。'],
      ['nuan/happy', '一人一半。皮归我，我爱吃皮。'],
    ],
    gives: [SWEET_POTATO, 1],
  }),
  evening(64, [17, 18], {
    at: 'BuildingPark',
    title: '最后一盘',
    shortDesc: '去街心公园看人收棋',
    desc: '路灯亮了，下棋的说这是最后一盘。上一盘，他们也是这么说的。',
    asks: '谁赢了',
    talk: [
      ['ge', '我。刚才那盘。'],
      ['ping', '刚才那盘是我赢的。'],
      ['ge/angry', '那就再来一盘！最后一盘！'],
      ['ping/smile', '爷爷，棋子少一个。'],
      [null, '棋子在你鞋底下。两个人看看你，又看看棋盘，决定算你赢。'],
    ],
    gives: [BAOZI, 1],
  }),
  evening(65, [20, 21], {
    at: 'BuildingHotel',
    title: '一壶热水',
    shortDesc: '去好再来宾馆帮宋姐送热水',
    desc: '好再来宾馆的热水，每天晚上烧一大壶。楼梯陡，壶也有脾气。',
    asks: '壶给我吧',
    talk: [
      ['song/smile', '端稳。三号房爱喝烫的，五号房泡脚，别倒错了。'],
      ['role/talk', '倒错过吗？'],
      ['song/happy', '倒错过。三号房说，今天的水有点故事。'],
      [null, '七扇门，七声谢谢。最后一扇开着条缝，里头的人已经睡着了，鞋还穿着。'],
      ['song', '这一碗给你留的，趁热。跑了一天的人，得先暖脚，再暖胃。'],
    ],
    minutes: 30,
    gives: [NOODLES, 1],
  }),

  evening(66, [19, 20.5], {
    at: 'NPCStore',
    title: '明天有没有雨',
    shortDesc: '去有福杂货听天气预报',
    desc: '晚上七点，小贾把收音机搬到门口。半条街端着碗来听，听完谁也不说话，各自回去看看衣服。',
    asks: '明天下雨吗',
    talk: [
      ['jia/talk', '嘘！前头还有两条新闻，下的是别人的雨。'],
      [null, '收音机咳了两声，说：明天，晴。半条街松了一口气。'],
      ['role/talk', '它准吗？'],
      ['jia/happy', '准！上回说晴，下了。上上回说下，晴了。加起来，一回不差！'],
    ],
    minutes: 20,
    gives: [EGG, 1],
  }),
  evening(67, [20, 21], {
    when: 'INN>0',
    at: 'BuildingHotel',
    title: '熄灯前的话',
    shortDesc: '去好再来宾馆跟同屋聊聊',
    desc: '大通铺九点熄灯。八点一过，人都躺下了，没有一个睡着，也没有一个先开口。',
    asks: '你也没睡？',
    talk: [
      ['liu/shy', '睡不着。她今天跟我说了两个字。'],
      ['role/smile', '哪两个字？'],
      ['liu/happy', '“让让。”'],
      [null, '靠墙那张床笑了一声，床板跟着笑了一声。'],
      ['liu/shy', '你们别笑，我让得可快了。……爆米花吃不吃？本来是给她买的。'],
    ],
    minutes: 30,
    gives: [POPCORN, 1],
  }),
  evening(68, [20, 21], {
    at: 'BuildingHotel',
    title: '都说“都好”',
    shortDesc: '去好再来宾馆等电话',
    desc: '宋姐柜台上的电话，白天歇着，晚上排队。一块钱能讲三分钟，人人都只讲一分钟。',
    asks: '排到谁了',
    talk: [
      [null, '四个人，打给四个家，说的是同一句话：都好。'],
      ['song/talk', '“都好”有三种：真好，还行，别问。'],
      ['role/talk', '刚才那个是哪种？'],
      ['song/smile', '别问。所以我没问，给他热了个包子。'],
      ['song/happy', '你的也热上了。你还没张嘴，我就听出来了。'],
    ],
    minutes: 30,
    gives: [BAOZI, 1],
  }),
  evening(69, [18, 19.5], {
    at: 'BuildingZhongLou',
    title: '灯一盏盏亮了',
    shortDesc: '去钟楼底下看亮灯',
    desc: '天黑下来，街上的灯不是一起亮的。谁家先，谁家后，钟楼底下那几个人比电工清楚。',
    asks: '哪盏先亮',
    talk: [
      ['laoqi/talk', '包子摊先亮，它要数钱。诊所第二，它怕人摔着。'],
      ['role/talk', '最后一盏呢？'],
      ['laoqi/smile', '三楼那个学生。你听。'],
      [null, '楼上有人喊：“关灯睡觉！”三楼的灯，亮了。'],
      ['laoqi/happy', '他妈不喊，他想不起来开。给，半袋爆米花，看戏得有吃的。'],
    ],
    minutes: 20,
    gives: [POPCORN, 1],
  }),
  evening(70, [17, 19], {
    at: 'BuildingPostbox',
    title: '今天最后一班信',
    shortDesc: '去邮筒边看人寄信',
    desc: '邮筒每天傍晚开一次肚子。有人踩着点跑来，信捏热了，还没塞进去。',
    asks: '赶上了吗',
    talk: [
      [null, '邮递员蹲在邮筒前面，等一个人把地址看第三遍。'],
      ['role/talk', '他写错了？'],
      [null, '“没错，”邮递员小声说，“他舍不得。”'],
      [null, '信掉下去，咚的一声，像敲门。那个人对着邮筒说：到了，来个信。'],
      [null, '邮递员从挎包里摸出一把爆米花，分给你：“等一封信，我备一把。”'],
    ],
    gives: [POPCORN, 1],
  }),

  // Supper with others after the flood: on any evening for a hungry player, otherwise on Mondays, Wednesdays and Fridays. On the other evenings a
  // neighbour sits by the fire, also for a player who has only worked all day. Before the flood the son has supper at home.
  wish(
    60,
    {
      when: 'HOUR>=17&&HOUR<19.5&&[FULL<40||WEEKDAY==1||WEEKDAY==3||WEEKDAY==5]&&GOLD>=30&&SINCEFLOOD>0',
      over: 'HOUR<17',
      until: 20.5,
      bEvening: true,
      bAgain: true,
    },
    {
      preTitle: '今晚：',
      title: '四张桌子拼一张',
      shortDesc: '去一锅永兴，跟大家吃一锅',
      desc: '一到傍晚，一锅永兴就把桌子拼起来。锅大，话多，十六块管饱。一个人来的，坐下就不是了。',
      tip: '一锅永兴，点“跟大家一锅”。傍晚五点开锅，八点半收。',
      deed: ['MSG_USE_OFFER', String(offer('bigPot')), 'ACCUMULATE', 1],
      receiveTaskPathPointId: 'BuildingRestaurantChina',
      rewardItems: [[SWEET_POTATO, 1]],
    },
  ),

  ...firesideGuests.map(({ name, desc }, day) =>
    wish(
      FIRESIDE + day,
      { when: `DAY>1&&WEEKDAY==${day}&&HOUR>=17&&HOUR<20`, over: `WEEKDAY!=${day}||HOUR<17`, until: 20.5, bEvening: true, bAgain: true },
      {
        preTitle: '今晚：',
        title: `${name}在火边`,
        shortDesc: '去暖叔的炉子边坐坐',
        desc,
        tip: '点暖叔，选“火边坐坐”。每天傍晚五点往后，来的人天天不一样。',
        deed: ['MSG_USE_OFFER', String(offer('fireside')), 'ACCUMULATE', 1],
        receiveTaskPathPointId: 'NPCSweetPotate',
        rewardItems: [[SWEET_POTATO, 1]],
      },
    ),
  ),

  wish(
    36,
    {
      when: `BEDSMISSING>0&&[${ON_OWN_LAND}||[FLOODSTAGE<3&&PLOTTASK(213007010)!=2]]`,
      // On the first day in the family's own home this wish isn't needed: the mother asks for beds herself.
      over: `${NOT_YET_THERE}&&[FLOODSTAGE>=3||OWNHOUSE()==0||PLOTTASK(213007010)==2]`,
      bFirst: true,
    },
    {
      preTitle: '惦记：',
      title: '谁也别睡地上',
      shortDesc: '%beds',
      desc: '新家的地板很亮，能照见人。昨天晚上，它照了一家子。',
      tip: '住得下家具就有，行军床最便宜。进家门点“装修”，拖进屋里。老房子里的床，也能这样收回包里。',
      deed: ['MSG_BEDS_MISSING', '', 'LESS', 1],
      receiveTaskPathPointId: 'familyBeds',
    },
  ),
  longing(
    84,
    VEST,
    [1, 48, 'LIFE==1&&[DAY>1||HOUR>=12]&&DAY<15'],
    {
      title: '妈妈的信封要掉了',
      shortDesc: '买件多袋马甲，%short48',
      brings: '搬砖多挣10%',
      desc: '妈妈的信封揣在裤兜里。你弯一次腰，它就往外看一眼。新衣裳的橱窗里挂着件多袋马甲，八个口袋，有一个带扣子。',
      tip: '在新衣裳门口点“买件多袋马甲”，当场穿上。穿着它搬砖，多挣10%。',
      receiveTaskPathPointId: 'Buildingclothes',
    },
    {
      at: 'Buildingclothes',
      asks: '哪个带扣子？',
      talk: [
        [null, '掌柜指了指左边胸口。你把信封对折一回，放进去，正好。扣上。'],
        ['role/talk', '我弯个腰。'],
        [null, '你弯下去，又弯下去。掌柜也跟着弯，替你看着。信封没动。'],
        ['role/happy', '它坐稳了！'],
        [null, '掌柜剪了吊牌，往最小的口袋里塞了个茶叶蛋。“新衣裳，不能空着出门。”'],
      ],
      gives: [EGG, 1],
    },
  ),
  longing(
    85,
    FLUTE,
    [2, 45, 'LIFE==1&&DAY<15'],
    {
      title: '六个孔',
      shortDesc: '买支竹笛，%short45',
      brings: `天天能跟老七合一段，心态+${NEW_THING}`,
      desc: '从前放牛，你有一支竹笛。泥石流那天，牛跑出来了，它没有。小贾的柜台里躺着一支，六个孔，都在。',
      tip: '有福杂货的小贾就有。老七的歌缺后半句，你去吹给他听。',
      receiveTaskPathPointId: 'NPCStore',
    },
    {
      at: 'NPCBeggar',
      asks: '我接后半句',
      talk: [
        ['laoqi/smile', '当年啊——我也有家店——'],
        [null, '你把笛子横过来，接着往下吹。放牛的调子，牛听了十年，城里头一回听。'],
        ['laoqi/wow', '……这歌我唱了八年，不知道它还有后半句。你哪儿学的？'],
        ['role/smile', '山上。牛爱听，听完就肯回家。'],
        [null, '碗里响了两声。一个过路的站住了，听完才想起来，他本来在赶路。'],
        ['laoqi/happy', '一人一块。往后我唱前头，你吹后头，这歌就有人送它回家了。'],
      ],
      gives: [GOLD, 1],
    },
  ),
  longing(
    86,
    TRACKSUIT,
    [4, 120, 'LIFE==1&&DAY<15'],
    {
      title: '他一个人打两边',
      shortDesc: '买身运动服，%short120',
      brings: '穿着它，走路快4%',
      desc: '街心公园有个孩子，叫小羽。他把球打过去，自己跑过去，再打回来。他说只要跑得比球快，就不算一个人。',
      tip: '在新衣裳门口点“买身运动服”，当场穿上。穿着它，走路快4%。',
      receiveTaskPathPointId: 'Buildingclothes',
    },
    {
      at: 'NPCBadmintonBoy',
      asks: '我站对面',
      talk: [
        ['xiaoyu/wow', '你、你站那儿别动！我打过来，你就……你就打回来！'],
        [null, '他打完就往你这边跑。跑到一半，球从他头顶上回去了。'],
        ['xiaoyu/wow', '它自己回来了！'],
        ['role/smile', '对面有人，它就会回来。'],
        ['xiaoyu/happy', '那我跑什么？……不行，还是跑一圈！高兴！'],
        [null, '打到球看不见。他从书包里摸出一个茶叶蛋，本来是带给对面的。'],
      ],
      gives: [EGG, 1],
    },
  ),
  longing(
    82,
    SHOES,
    [2, 56, 'LIFE==2&&DAY<15&&[WORKED==1||DAY>2||HOUR>=9||NEAR(Buildingclothes)==1]'],
    {
      title: '走一步，响两声',
      shortDesc: '给小满买双鞋，%short56',
      brings: `天天能跟他跑一段，心态+${NEW_THING}`,
      desc: '小满脚上是你的旧鞋，大两号，走一步响两声，像后面还跟着一个人。他自己那双，婶婶说了，不送。',
      tip: '在新衣裳门口点“给小满买双鞋”。买了当场就能换。',
      receiveTaskPathPointId: 'Buildingclothes',
    },
    {
      at: 'Buildingclothes',
      asks: '小满，换鞋',
      talk: [
        ['@game/clothes/onKnees', '小满把新鞋放在膝盖上，看看左边，又看看右边。'],
        ['brother/shy', '姐，它俩长得一样。谁先穿？'],
        ['role/smile', '一块儿穿。'],
        ['@game/clothes/firstSteps', '没有鞋带，一按就住。他走了一步，停下来听。又走了一步。'],
        ['brother/wow', '后面那个人不见了！'],
        ['@', '他跑到街口，又跑回来。回来的时候，比去的时候还快。'],
        ['brother/happy', '它认得你在哪儿！……掌柜的说我跑得好，给了个蛋。'],
        ['brother/smile', '我记一条。婶婶说，鞋不送。这儿写：鞋，送了。'],
      ],
      gives: [EGG, 1],
    },
  ),
  forRoom(
    96,
    ROOM_THINGS.rug,
    120,
    '屋里铺了红地毯。',
    {
      title: '地是凉的',
      shortDesc: '买块红地毯，%short120',
      brings: ROOM_JOYS.rug,
      desc: '小满从床到门，一路踮着脚。他说不是怕冷，是怕地冷。',
      tip: `住得下家具门口就能买，当场送到出租屋。${ROOM_JOYS.rug}。`,
    },
    {
      asks: '小满，脱鞋',
      talk: [
        ['@ownFloor', '地毯铺开，屋子小了一圈，暖了一圈。'],
        ['brother/wow', '姐，地上长毛了！'],
        ['role/smile', '踩踩。'],
        [null, '他踩了一只脚，另一只在外面等着。'],
        ['brother/happy', '这只说好。轮到那只了。'],
        ['brother/smile', '等有了老屋，它也去。我问过它了，它卷起来就能走。'],
      ],
      gives: [SWEET_POTATO, 1],
    },
  ),
  forRoom(
    97,
    ROOM_THINGS.lamp,
    130,
    '屋里多了一盏落地灯。',
    {
      title: '灯泡一个人值班',
      shortDesc: '买灯陪小满看书，%short130',
      brings: ROOM_JOYS.lamp,
      desc: '屋里就一个灯泡，照了床，就照不着书。小满写字的时候，得请影子让一让。',
      tip: `住得下家具门口就能买，当场送到出租屋。${ROOM_JOYS.lamp}。`,
    },
    {
      asks: '小满，开灯',
      talk: [
        ['@ownRoom', '啪。墙上多了两个影子，一个高，一个矮，挨着。'],
        ['brother/wow', '姐，咱们家四口人了！'],
        ['role/smile', '那两个不吃饭。'],
        ['brother/happy', '不吃饭还陪着，是好人。'],
        ['brother/smile', '往后你晚了，我给你留这盏。上头那个让它早点睡。'],
      ],
      gives: [EGG, 1],
    },
  ),
  forRoom(
    98,
    ROOM_THINGS.fishTank,
    130,
    '屋里来了两条鱼。',
    {
      title: '屋里缺个邻居',
      shortDesc: '养鱼给小满做伴，%short130',
      brings: ROOM_JOYS.fishTank,
      desc: '小满在楼下的水洼里看了半天，说里头没有鱼，但是有地方。',
      tip: `住得下家具门口就能买，鱼是送的，当场送到出租屋。${ROOM_JOYS.fishTank}。`,
    },
    {
      asks: '小满，来客了',
      talk: [
        ['@ownRoom', '鱼缸放稳了，水还在晃。两条鱼扶着水，站好了。'],
        ['brother/wow', '……它们往这边看了！'],
        ['role/smile', '起个名字。'],
        ['brother/talk', '大的叫姐姐。小的叫……'],
        [null, '小的那条游到大的后头，不动了。'],
        ['brother/happy', '它自己选好了。'],
      ],
      gives: [POPCORN, 1],
    },
  ),
  longing(
    21,
    ItemConst.ITEM_ID_BICYCLE,
    [3, 180, FARE_FIRST],
    {
      title: '三条街当两条',
      shortDesc: '买辆自行车，%short180',
      brings: '骑上，三条街当两条',
      desc: '鞋底又薄了一层。老板来修门口停着一辆自行车，车铃不响，它看你的眼神很响。',
      tip: '买下以后在背包里点“骑上”。骑着，三条街当两条。',
      receiveTaskPathPointId: 'BuildingRepair',
    },
    {
      at: 'NPCBaomihua',
      asks: '我按铃了',
      talk: [
        ['hua/wow', '啊？你什么时候站这儿的？'],
        ['role/smile', '我按铃了，它不响。'],
        ['hua/happy', '跟我一样！它不响，我听不见，咱们仨都清静！'],
        ['hua/smile', '慢点骑。省下来的那半条路，拿来看看街。'],
      ],
      gives: [POPCORN, 1],
    },
  ),
  room(
    32,
    1,
    // Only after the first debt to the aunt, because a month's rent costs as much.
    [2, 625, `PLOTTASK(1684)==1&&PLOTTASK(30000130)==1&&[${PAID}]`],
    {
      title: '会响的是门',
      shortDesc: '租下一间房，%short625',
      brings: '有自己的门，睡一夜歇得足',
      desc: '通铺的床翻身会叫，一叫叫醒四个人。出租屋贴着张红纸：一月六百二十五，一扇门，一把锁，一个人叫。',
      tip: '出租屋在江南路夜市。先买工具还是先要门，想好了再花。',
    },
    {
      at: 'BuildingHotel',
      asks: '我有门了',
      talk: [
        ['song', '退床？……看你这张脸，不是退床，是搬家。'],
        ['role/happy', '有门了，能锁的！'],
        ['song/smile', '那张床会想你的。它昨晚叫了三声，我听着像你的名字。'],
        ['song', '门后头那把伞拿去。新房子漏不漏，头一场雨才知道。'],
      ],
      gives: [UMBRELLA, 1],
    },
  ),
  longing(
    22,
    ItemConst.ITEM_ID_DPC,
    [20, 1600, '[LIFE==2||DAY>=29]'],
    {
      title: '不用蹬的那种',
      shortDesc: '买辆电瓶车，%short1600',
      brings: '比自行车还快一截，后座能带人',
      desc: '等红灯的时候，旁边那辆电瓶车嗡了一声就走了。你的脚在原地，又想了一会儿。',
      tip: '老板来修有现成的。钱不够就先看两眼，看不要钱。',
      receiveTaskPathPointId: 'BuildingRepair',
    },
    {
      at: 'NPCGongtou',
      asks: '雷叔，上来',
      talk: [
        ['lei/angry', '谁把电风扇开进工地了？！'],
        ['role/smile', '电瓶车。它就这么响。'],
        ['lei/wow', '……给我坐一下。就一下！'],
        [null, '他绕着砖堆开了两圈，按了十一下喇叭，回来的时候，安全帽是反的。'],
        ['lei/happy', '还行！一般！……你明天几点路过我家？'],
      ],
      gives: [BAOZI, 1],
    },
  ),
  longing(
    23,
    SUIT,
    [6, 320, FARE_FIRST],
    {
      title: '站得直一点',
      shortDesc: '买身西装，%short320',
      brings: '穿着它干活，挣的钱多2%',
      desc: '橱窗里那身西装没有头，可是它比你站得直。你在玻璃上照了照，正好把头给它补上了。',
      tip: '新衣裳就有。穿着它干活，别人先信你两分。',
      receiveTaskPathPointId: 'Buildingclothes',
    },
    {
      at: 'BuildingTalentMarket',
      asks: '您再看一眼',
      talk: [
        [null, '你穿好西装，扣上两颗扣子，站直。'],
        ['miao', '……您找谁？'],
        ['role/smile', '苗姐，是我。您说过，看人只看一眼。'],
        ['miao/wow', '哟。那我破个例，看两眼。'],
        ['miao/smile', '头一眼是个肯出力的。这一眼，是个说话有人听的。……吊牌剪了，它在替你报价。'],
      ],
      gives: [EGG, 1],
    },
  ),
  longing(
    34,
    GUITAR,
    [9, 360],
    {
      title: '三个和弦',
      shortDesc: '买把吉他，%short360',
      brings: tellJoy('guitar', '傍晚弹一段'),
      desc: '书店门口挂着一把吉他，风一过，它就哼半句。后半句，得有人把它买回家。',
      tip: '书店就有。会三个和弦，傍晚就能在钟楼底下弹。',
      receiveTaskPathPointId: BOOKS,
    },
    {
      at: 'NPCGuokui',
      asks: '给您伴个奏',
      talk: [
        ['qiu', '（啪！）你弹。'],
        ['role/shy', '我只会三个和弦。'],
        ['qiu/smile', '（啪！）我只会这一下。（啪！）够开一场了。'],
        [null, '弹到第三个和弦，锅盔先熟了。'],
        ['qiu/happy', '这张是你弹熟的，拿走！（啪！）'],
      ],
      gives: [GUOKUI, 1],
    },
  ),
  longing(
    59,
    ItemConst.ITEM_ID_MAGNET,
    [10, 95, 'LIFE==2'],
    {
      title: '河底有人敲门',
      shortDesc: '买块打捞磁铁，%short95',
      brings: '能到河边打捞，捞上来归你',
      desc: '傍晚的河底咚地响了一声。鲁伯说是自行车，柴叔说是钱。两个人打了赌，都没有下水。',
      tip: '有福杂货就有。有了它，能到河边打捞，捞上来的归你。',
      receiveTaskPathPointId: 'NPCStore',
    },
    {
      at: 'NPCRecycle',
      asks: '赌局算我一个',
      talk: [
        ['chai', '（他拿磁铁在秤上靠了一下，秤不肯松手。）'],
        ['role/smile', '捞上来归谁？'],
        ['chai/smile', '归你。我只管称。……是自行车的话，别告诉鲁伯。'],
      ],
      gives: [EGG, 1],
    },
  ),
  longing(
    58,
    ROD.glass,
    [10, 200, 'LIFE==2'],
    {
      title: '它还没见过的竿',
      shortDesc: '买根玻璃钢鱼竿，%short200',
      brings: '大鱼也拉得动',
      desc: '河里那条大鱼又跑了。鲁伯说它认得竹竿，见了就笑。墙边靠着一根玻璃钢的，它还没见过。',
      tip: '河边的鲁伯就有。大鱼也拉得动，还耐用。',
      receiveTaskPathPointId: 'NPCFishMan',
    },
    {
      at: 'NPCNoodles',
      asks: '往后有鱼汤',
      talk: [
        ['tang/wow', '这么长！晾衣裳的？'],
        ['role/smile', '钓鱼的。多大的鱼都拉得动。'],
        ['tang/smile', '那我先把大锅刷出来。……鱼呢？'],
        ['role/shy', '还在河里。'],
        ['tang/happy', '不急！锅等鱼，总比鱼等锅强。坐下，先喝碗没鱼的。'],
      ],
      gives: [NOODLES, 1],
    },
  ),
  longing(
    24,
    ItemConst.ITEM_ID_NEW_PHONE,
    [14, PHONE_PRICE],
    {
      title: '不裂的屏幕',
      shortDesc: `%taobao买部新手机，%short${PHONE_PRICE}`,
      brings: '屏幕上没有裂纹，字都看得全',
      desc: '你现在的屏幕上有一道裂纹，正好把每个人的脸都分成两半。你想看一回完整的。',
      tip: '手机里的爱淘有卖。还没装的，飞鸟驿站的冯站长会给你装上。',
      receiveTaskPathPointId: 'taobao',
    },
    {
      at: 'NPCTangRen',
      asks: '给您照一张',
      talk: [
        ['tangdie/wow', '照我？我捏了一辈子别人，还没人捏过我。'],
        ['role/smile', '笑一个。……好了，一张整脸。'],
        ['tangdie', '原来我左边高，右边低。'],
        ['tangdie/happy', '难怪捏的兔子，都往一边跑！这只归你，跑得最歪的。'],
      ],
      gives: [SUGAR, 1],
    },
  ),
  longing(
    25,
    COAT,
    [24, 900],
    {
      title: '金富贵会回头的',
      shortDesc: '买件金丝大衣，%short900',
      brings: '穿着它干活，挣的钱多2%，委托的报酬也多',
      desc: '一件大衣挂在新衣裳最里面，灯都往它身上照。标价转过去了，大概是不好意思。',
      tip: '新衣裳就有。买不起的时候，摸一下也是暖的。',
      receiveTaskPathPointId: 'Buildingclothes',
    },
    {
      at: 'NPCFugui',
      asks: '您看这件',
      talk: [
        [null, '你把大衣抖开，披在肩上。先回头的是风。'],
        ['jin/wow', '站住！这件，哪儿买的？'],
        ['role/smile', '新衣裳，最里面那件。'],
        ['jin/sad', '我摸了它三回。你一回就穿走了。'],
        ['jin/happy', '走，请你吃点心。你走前面，让我看看后背什么样！'],
      ],
      gives: [CAKE, 1],
    },
  ),
  room(
    33,
    2,
    [17, 1250, 'ROOM==1&&ROOMDAYS<15&&FAMILY==0'],
    {
      title: '墙上不长地图',
      shortDesc: '换间温馨房，%short1250',
      brings: '睡得好，早上多出一截力气',
      desc: '毛坯房的墙上有块水印，像一张地图。你每晚都去一趟，每早都腰疼。隔壁那间有床垫，有窗帘，没有地图。',
      tip: '出租屋里点“温馨房”。睡得好的人，早上多出一截力气。',
    },
    {
      at: 'NPCYiSheng',
      asks: '我睡着了',
      talk: [
        ['lu', '脸色不错。吃什么药了？'],
        ['role/happy', '没吃。换了间房，一觉到天亮。'],
        ['lu/smile', '那是最好的一味药，我这儿没有。有也开不起。'],
        ['lu', '病历上我写：好了。……这两个字，我好久没写了。'],
      ],
      gives: [COUGH_DROPS, 1],
    },
  ),
  longing(
    35,
    NECKLACE,
    [37, 1600],
    {
      title: '链子很短',
      shortDesc: '买条项链，%short1600',
      brings: tellJoy('necklace', '傍晚在家戴'),
      desc: '金豆子首饰的柜台边上，躺着一条项链。店员说它什么都好，就是短。短的东西，要攒很久。',
      tip: `金豆子首饰就有。${tellJoy('necklace', '傍晚在家戴，有人替你扣')}。`,
      receiveTaskPathPointId: 'BuildingJewelryShop',
    },
    {
      at: 'NPCRecycleWife',
      asks: '您给称称',
      talk: [
        ['chaishen/wow', '放我秤上？你舍得？'],
        ['role/smile', '全街就您的秤准。'],
        ['chaishen', '三钱六。……这秤称了一辈子，都是别人不要的东西。'],
        ['chaishen/smile', '头一回称一样，是有人攒了好久才要来的。'],
        ['chaishen/happy', '不收！拿好！这两块是压秤的，也归你。'],
      ],
      gives: [GOLD, 2],
    },
  ),
  longing(
    26,
    TELESCOPE,
    [36, 2800],
    {
      title: '看远一点',
      shortDesc: '买架观星镜，%short2800',
      brings: tellJoy('telescope', '晴天晚上看星星'),
      desc: '书店窗边有架观星镜，对着天。白天没有星星，它就看云，看得很认真。',
      tip: '书店就有。天黑以后搬到钟楼底下，整条街都会来排队。',
      receiveTaskPathPointId: BOOKS,
    },
    {
      at: 'BuildingZhongLou',
      asks: '架起观星镜',
      waits: [['DARK==1', '天黑了再来']],
      talk: [
        [null, '你把观星镜架在钟楼底下，对着天。一个人停下来，后面就站了一排。'],
        ['ge/wow', '那三颗挨着的……是顺子！谁也别动，我这把还没看完！'],
        ['yuan/smile', '月亮近了看，皮上全是坑。……跟我头一年捏的一样。'],
        ['hua/happy', '啊？小声点？你们听，它们一声也没响！'],
        [null, '队伍从钟楼排到了夜市。第十四个问第十三个，前面卖什么。'],
        ['laoqi/smile', '卖天。不收钱，一人一眼，看完的还舍不得走。'],
        ['ge/happy', '明晚还摆不摆？我排头一个！', [['天晴就摆', '天晴就摆。', undefined, SHOWN_STARS]]],
        [null, '收摊的时候，三脚架底下放着包子、爆米花和两匹糖马。谁也没说是谁放的。'],
      ],
      gives: [BAOZI, 1],
      others: [
        [POPCORN, 2],
        [SUGAR, 2],
      ],
    },
  ),
  longing(
    27,
    ACCORDION,
    [40, 4600, SETTLED],
    {
      title: '会叹气的箱子',
      shortDesc: '买台手风琴，%short4600',
      brings: tellJoy('accordion', '傍晚在家拉一段'),
      desc: '书店角落里有只箱子，谁路过它都叹口气。老板说它没病，它是手风琴。',
      tip: '书店就有。先学会合上，再学拉开。',
      receiveTaskPathPointId: BOOKS,
    },
    {
      at: 'NPCBeggar',
      asks: '给您拉一段',
      talk: [
        ['laoqi', '会几首？'],
        ['role/shy', '一首。前半首。'],
        ['laoqi/smile', '巧了。我会后半首。'],
        [null, '你们在钟楼底下合了一遍。碗里多了两块钱、七颗糖、一张看过的电影票。'],
        ['laoqi/happy', '对半分。票归我，那片子我只看过开头。'],
      ],
      gives: [GOLD, 2],
    },
  ),
  longing(
    28,
    BRACELET,
    [46, 6800, SETTLED],
    {
      title: '细细一圈',
      shortDesc: '买只金手镯，%short6800',
      brings: tellJoy('bracelet', '傍晚在家戴'),
      desc: '金豆子首饰的橱窗里，有只手镯一直空着。空着的意思是，它在等一只手腕。',
      tip: '金豆子首饰就有。给谁戴，到家再想也不迟。',
      receiveTaskPathPointId: 'BuildingJewelryShop',
    },
    {
      at: 'NPCNoodles',
      asks: '您帮我看看',
      talk: [
        [
          'tang/wow',
          '金的！给谁的？',
          [asked('给家里人', '家里人好。家里的手，端碗端得最多。'), asked('给我自己', '对！自己的手也是手，还是天天用的那双。')],
        ],
        ['tang/smile', '我这只是银的，戴了四十年，面汤泡的，比金子亮。'],
        ['tang/happy', '来，戴着手镯端碗面，看稳不稳。加不加辣？已经加了！'],
      ],
      gives: [NOODLES, 1],
    },
  ),
  longing(
    29,
    CLOCK,
    [58, 12_000, SETTLED],
    {
      title: '慢三分钟的钟',
      shortDesc: '买座珐琅钟，%short12000',
      brings: tellJoy('clock', '傍晚在家听它走'),
      desc: '它比钟楼慢三分钟，慢了五十年，一次也没急着赶上来。你忽然很想跟它住在一起。',
      tip: '金豆子首饰就有。别去拨它，它有主见。',
      receiveTaskPathPointId: 'BuildingJewelryShop',
    },
    {
      at: 'NPCChessCommunicationPart',
      asks: '我的钟慢',
      talk: [
        ['duan', '现在几点？'],
        ['role/smile', '钟楼说整点。我家的钟说，还有三分钟。'],
        ['duan/wow', '下了一辈子棋，我缺的就是这三分钟。'],
        ['duan/smile', '往后要输的时候，我上你家输去。那儿还没到点。'],
      ],
      gives: [EGG, 1],
    },
  ),
  giving(
    37,
    ItemConst.ITEM_ID_AMBASSADOR,
    [10_000, 'SINCEFLOOD>=4'],
    {
      title: '墙上空着一行',
      shortDesc: '给房子捐款，%give1',
      brings: '镇上早点修好，你有一枚徽章',
      desc: '捐款名单贴在便民中心门口。第一行写着“路过的人”，第二行写着“同上”。第三行空着，风一吹，它就朝你这边翻。',
      tip: '在便民中心点“重建永兴”，再点“重建捐款”。分几回给也行，捐够一万，方主任别一枚徽章给你。',
    },
    {
      at: 'NPCGongtou',
      asks: '您看我这别针',
      talk: [
        ['lei/wow', '慈善大使？！谁？你？！'],
        ['role/shy', '……方主任别的。有点歪。'],
        ['lei', '我给你正正。……'],
        [null, '他正了三回，越正越歪，最后把自己的安全帽也歪过去，跟它一边齐。'],
        ['lei/happy', '行了！这下没人说你歪！包子拿着，大使也得吃饭！'],
      ],
      gives: [BAOZI, 1],
    },
  ),
  giving(
    38,
    ItemConst.ITEM_ID_REBUILDING_MEDAL,
    [20_000, 'FLOODSTAGE>=4'],
    {
      title: '一镇人的锅',
      shortDesc: '给饭桌捐款，%give2',
      brings: '镇上的锅是满的，你有一枚荣誉',
      desc: '便民中心门口支着一口锅，能坐下三个人。方主任说它不挑，米也行，钱也行，就是别再往里坐人了。',
      tip: '在便民中心点“重建永兴”，选“温饱工程”，点“温饱捐款”。种子、围巾、热汤都从这儿出。捐够两万，有一枚荣誉。',
    },
    {
      at: 'NPCNoodles',
      asks: '锅里有我一份',
      talk: [
        ['tang/wow', '你这牌子背面，怎么还刻着一道杠？'],
        ['role/talk', '那是水到过的高度。'],
        ['tang', '……比我灶台高两指。'],
        ['tang/smile', '那天我站在凳子上下面条。就剩三把，来了十一个人。'],
        ['tang/happy', '今天够了，都够！坐下，你那碗，我给你按杠子的高度盛！'],
      ],
      gives: [NOODLES, 1],
    },
  ),
  saving(
    39,
    // A second, larger car
    [100, 58_000, `PLOTTASK(${OWN_CAR})>2&&OWNED(${JEEP})==0`],
    {
      title: '坐得下的那种',
      shortDesc: '买辆星火越野，%short58000',
      brings: '比小轿跑得快一截，起步也有劲',
      desc: '小轿坐四个人，第五个说他走着去，不远。他每回都说不远。展厅最里头那辆，后座能躺下一口锅。',
      tip: '在星火汽车点“看车”。付了钱再点“提车”，它比小轿跑得快一截。',
      deed: ['MSG_HAVE_ITEM', String(JEEP), 'GREATOREQUAL', 1],
      receiveTaskPathPointId: 'BuildingXingHuo',
    },
    {
      at: 'BuildingRepair',
      asks: '您上来坐坐',
      talk: [
        ['xie', '我修了三十年车，坐的都是车底下。'],
        ['role/smile', '今天坐上头。'],
        ['xie/wow', '……这么高。'],
        [null, '他在后座坐了一会儿，把安全带系上，解开，又系上。车没动。'],
        ['xie/smile', '行，到了。下回再往远点开。'],
      ],
      gives: [POPCORN, 1],
    },
  ),

  // For a player who owns a small flat and both cars: 洪经理 has other flats, too.
  saving(
    132,
    [100, 54_000, `${DRY}&&LIFE==1&&OWNHOUSE()==1&&HOUSELOAN==0&&OWNHOUSE(2)==0&&HOUSEKEYS(2)==0`],
    {
      title: '阳台朝着水',
      shortDesc: '买套清水园的房，%down2',
      brings: '阳台朝着永河，一家人都站得下',
      desc: '清水园的阳台都朝着水。爸爸说，水看久了不腻，房贷看久了也不腻，它会少。',
      tip: '先点“清水园摇号”。中了去银行打十日流水：连着十天，每天剩下九百，存进去的算花掉，取出来的算挣到。再点“看清水园”。',
      deed: ['MSG_BUY_HOUSE', '', 'ACCUMULATE', 1, { only: 2 }],
      receiveTaskPathPointId: 'BuildingHouseAgent',
    },
    {
      at: 'NPCNoodles',
      asks: '我家能看河了',
      talk: [
        ['tang/wow', '清水园？几楼？'],
        ['role/happy', '四楼。我爸在样板间的阳台上，站了一上午。'],
        ['tang', '看见什么了？'],
        ['role/talk', '看见您了。他说您今天的面，下晚了。'],
        ['tang/happy', '……明天我早点。坐，这碗算乔迁！'],
      ],
      gives: [NOODLES, 1],
    },
  ),
  saving(
    133,
    [100, 680_000, `${DRY}&&LIFE==1&&OWNHOUSE()==1&&HOUSELOAN==0&&OWNHOUSE(3)==0&&HOUSEKEYS(3)==0`],
    {
      title: '树比房子多的地方',
      shortDesc: '买栋山庄的小楼，%down3',
      brings: '楼上楼下，喊一声才听得见',
      desc: '文友山庄，树比房子多，房子比人多。差的那几个人，你家刚好有。',
      tip: '山庄不分期，一次付清。在洪经理那儿点“看文友山庄”。',
      deed: ['MSG_BUY_HOUSE', '', 'ACCUMULATE', 1, { only: 3 }],
      receiveTaskPathPointId: 'BuildingHouseAgent',
    },
    {
      at: 'NPCGuanjia',
      asks: '沈伯，做邻居了',
      talk: [
        ['shen/wow', '请允许我确认一下：隔壁？'],
        ['role/smile', '隔壁。带院子那栋。'],
        ['shen', '我家的餐桌有二十把椅子，十九把没有响过。'],
        ['role/talk', '我家有四个人。'],
        ['shen/happy', '报告：还差十五位。先开四把。'],
      ],
    },
  ),

  // Lunches for a school, for a player who has paid for the old house and everything expensive. The wish comes again when the lunches are eaten. Old
  // saves don't know the day of the payment, so the day of the wish counts.
  again(
    `PLOTTASK(${idOf(SCHOOL)})==4&&NIGHTS(${idOf(SCHOOL)})>=60&&SINCEOFFER(${offer('schoolLunches')})>=60`,
    saving(
      SCHOOL,
      [150, LUNCHES, 'LIFE==2&&PLOTTASK(30000540)>2'],
      {
        title: '三十八个饭盒',
        shortDesc: `给学校添午饭，%short${LUNCHES}`,
        brings: '心态+20，放学的路上都有人招手',
        desc: '小满的同桌中午喝水，说水也分稀的和稠的。小满把馒头掰成两半，两半都说自己小。',
        tip: '在永兴学校点“添一季午饭”。吃完这一季，下一季还有人饿。',
        deed: ['MSG_USE_OFFER', String(offer('schoolLunches')), 'ACCUMULATE', 1],
        receiveTaskPathPointId: 'BuildingSchool',
      },
      {
        at: 'BuildingSchool',
        asks: '饭香吗？',
        talk: [
          [null, '走廊里三十八个饭盒，盖子一起响。响完，一点声音都没有了。'],
          ['teacher/smile', '平时上课能这么静，我就退休了。'],
          ['role/smile', '够不够？'],
          ['teacher', '够。有人问能不能带半盒回家，给奶奶看看。我说看可以，先吃。'],
          ['teacher/happy', '给你也打了一盒。三十九号，没有名字，他们说你认得。'],
        ],
        gives: [NOODLES, 1],
      },
    ),
  ),

  // Gifts for neighbours, who thank the player every day.
  ...keepsakes.map(({ number, price, when, who, title, shortDesc, desc, gift, brings, asks, says }) =>
    saving(
      number,
      [1, price, `OWNED(${thingOf(number)})==0&&${when}`],
      {
        title,
        shortDesc: `${shortDesc}，%short${price}`,
        desc,
        tip: `${gift}，${brings}。`,
        brings,
        deed: ['MSG_HAVE_ITEM', String(thingOf(number)), 'GREATOREQUAL', 1],
        receiveTaskPathPointId: who,
      },
      { at: who, asks, talk: says },
    ),
  ),
  saving(
    52,
    [1, 2500, `SINCEFLOOD>=3&&ROOM==0`],
    {
      title: '四面都有墙',
      shortDesc: '租间豪华房，%short2500',
      brings: '一夜歇回来的力气，顶帐篷两夜',
      desc: '出租屋修好了，墙是新刷的。躺在帐篷里，你忽然很想听听墙的声音。它没有声音，你想听的就是这个。',
      tip: '出租屋里点“豪华房”，住三十天。睡一夜，比帐篷多歇回来一倍的力气。',
      deed: ['MSG_RENT_HOUSE', '', 'GREATOREQUAL', 3],
      receiveTaskPathPointId: 'BuildingRentedhouse',
    },
    {
      at: 'NPCRecycleWife',
      asks: '我有墙了',
      talk: [
        ['chaishen/wow', '墙？几面？'],
        ['role/happy', '四面。'],
        ['chaishen/smile', '一个人四面，够睡的。昨晚没听见你打呼噜，一条街都没睡踏实。'],
        ['chaishen/happy', '常回来！粥还是煮多了！'],
      ],
      gives: [CONGEE, 1],
    },
  ),

  ofNight(BED, `HOUR>=17&&BED==1&&DAY<${FED}&&[DAY>${FIRST_EVENINGS}||HOUR>=20.5]`, 'BED==0', {
    title: '床等着呢',
    shortDesc: '累了就点“结束今天”',
    desc: '活干了，饭吃了，床也有了。剩下的时间是你自己的，逛也行，躺也行，躺着逛不行。',
    tip: '“结束今天”在右上角，睡醒就是早上七点。',
    ...nights(1),
    rewardItems: [[EGG, 1]],
  }),
  ofNight(LATER_BED, `HOUR>=17&&BED==1&&DAY>=${FED}`, 'BED==0', {
    title: '枕头等你睡觉',
    shortDesc: '累了就点“结束今天”',
    desc: '枕头上有个坑，是你昨天留的。它替你占了一天的位子，谁来都说有人。',
    tip: '“结束今天”在右上角，睡醒就是早上七点。',
    ...nights(1),
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 5]],
  }),
  need(20, `${REBUILDING}&&WORK==1`, 'WORK==0', {
    title: '干份活，领好料',
    shortDesc: '再干完一份活 %c/%m',
    desc: '河送回来几根好料，没留地址。方主任说，谁今天手没闲着，就先给谁。',
    tip: '点一下这条，去开着的活里挣得最多的那份。料在“重建”里交，哪家都收。',
    deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'work',
    rewardItems: [
      [GOOD_WOOD, 2],
      [GOOD_STEEL, 2],
    ],
  }),
  need(LATER_WORK, `DAY>=${FED}&&${ELSE}&&WORK==1`, 'WORK==0', {
    title: '干份活，攒积分',
    shortDesc: '再干完一份活 %c/%m',
    desc: '苗姐的招工条子用完了，今天的写在积分券背面。活干完，正面归你。',
    tip: '点一下这条，去开着的活里挣得最多的那份。积分在积分商店换东西。',
    deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'work',
    rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 10]],
  }),
  hourly(MORE_WORK, `DAY<${FED}&&WORK==1`, 'WORK==0', {
    title: '手别闲着',
    shortDesc: '接下来干完一份活 %c/%m',
    desc: '苗姐说，闲着的手会自己找事，找的多半是花钱的事。',
    tip: '点一下这条，去最近的、今天还开着的活。',
    deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'work',
    rewardItems: [[GUOKUI, 1]],
  }),
  // A rest for a player who has nothing to do until bedtime. Not shown while money is missing and there is work.
  hourly(
    BENCH,
    `HOUR>=14&&HOUR<16.5&&DAY<${FED}&&[WORK==0||SHORTTODAY==0]`,
    'HOUR>=17',
    {
      preTitle: '17点前：',
      title: '下午还长',
      shortDesc: '去街心公园坐一个钟头',
      desc: '活是干不完的，床又还没到点。公园的长椅不问你是谁，也不问你坐到几点。',
      tip: '在公园点“坐一个钟头”。坐够了再坐，天就黑了。',
      deed: ['MSG_USE_OFFER', String(offer('bench')), 'ACCUMULATE', 1],
      receiveTaskPathPointId: 'BuildingPark',
      rewardItems: [[SWEET_POTATO, 1]],
    },
    { until: 17, ends: '天快黑了，长椅明天还在' },
  ),
];

/** Items that wishes ask the player to own. Tasks are told about their number again and again. */
export const longedFor: readonly number[] = [
  ...new Set(wishes.flatMap(({ row, told }) => (row.price && told.base[0]!.exeMsg === 'MSG_HAVE_ITEM' ? [Number(told.base[0]!.param)] : []))),
];
/**
 * Joins the series of all wishes into one for `wayIn`. It has to stand after the table, since
 * `evening` still changes its steps while the table is being filled. Two wishes with the same
 * number would bring the same ids in here twice.
 */
const smallWishes = join(...wishes.map(({ told }) => told));
/** Ids of the wishes that are there every day: a bed, more work, and things to save for. Anything else comes before them. */
export const everyday: readonly number[] = [
  ...[BED, MORE_WORK, LATER_BED, LATER_WORK].map(idOf),
  ...wishes.flatMap(({ row }) => (row.price ? [row.id] : [])),
];
/**
 * The rows keep the order in which the wishes are written, and that isn't the order of their
 * numbers: 2 is followed by 19 and then 3. Code that wants the wish with the lowest number has to
 * compare ids and not take the first row that fits. The ids match those in `everyday`, so a row
 * can be looked up there.
 */
export const smallWishRows = wishes.map(({ row }) => row);
/**
 * Puts the talks into one flat list. Wishes without a talk have an empty list and add nothing, so
 * there are fewer talks than wishes, and a position here says nothing about a position in
 * `smallWishRows`. A talk is found by its story id.
 */
const smallWishStories = wishes.flatMap(({ talk }) => talk);

/**
 * Hands over what the wishes need besides their rows. The options are the effects that answers in
 * the talks name by id: showing the stars adds 20 to `feelNum`. The price of the first bowl, 8, is
 * also in the condition of wish 83 and in its words, so all of these change together. `thanks` has
 * the ids written out: 206_004_360 is wish 36, and those ending in 960, 970 and 980 are wishes 96
 * to 98, whose lines name the gifts that those wishes give.
 */
export default wayIn({
  series: [smallWishes],
  stories: smallWishStories,
  options: [
    { id: SHOWN_STARS, name: '天晴就摆', feelNum: 20, effects: [] },
    { id: FIRST_BOWL, name: '自己挣的那碗', Condition: 'GOLD>=8', needCoin: 8, fullNum: 30, feelNum: 10, effects: [] },
  ],
  thanks: [
    [206_004_360, 'mother/happy', '一人一张，谁也没让谁。昨晚你爸翻身，没翻到地上。'],
    [206_004_960, 'brother/happy', '柴婶给的红薯。坐地毯上吃，渣掉了算它的。'],
    [206_004_970, 'brother/smile', '蛋是我留的。灯底下照过了，里头也是黄的。'],
    [206_004_980, 'brother/shy', '爆米花给你。我问过鱼了，它们说不饿。'],
  ],
});
