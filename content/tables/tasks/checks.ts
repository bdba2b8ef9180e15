/*
 * Checks that tasks can be counted and that their references lead somewhere. Messages are sorted
 * into overlapping lists by what they report, and the rule for base tasks compares the message,
 * the symbol and the param of a row with them. The rules return a complaint, or false when nothing
 * is wrong.
 */
import { type Content, checks } from '#content/checks';
import type { MainTaskRow } from '@/game/tasks/rows';

/** Messages that repeat a present state: adding them up would count the same thing many times. */
const standing = `MSG_MONEY_NUM MSG_SAVED_NUM MSG_PLAYER_STATE MSG_HAVE_ITEM MSG_HAVE_ITEM_INCLUE_WAREHOUSE MSG_PLOT_NPC_FAVORABILITY MSG_RENT_HOUSE
MSG_MOVE_BRICK_LEVEL MSG_EXPRESS_LEVEL MSG_DIVERSION_LEVEL MSG_WECHAT_CONTACTS_NUM MSG_HAVE_ANY_CAR MSG_CURRENT_GARBAGE_AMOUNT
MSG_MAP_BUILD_PROSPERITY_REFRESH MSG_FAVORITE_GREATER_30_NUM MSG_FAVORITE_GREATER_60_NUM MSG_JOB_UNLOCK MSG_EXPRESS_STAFF_HIRE
MSG_EXPRESS_STAFF_LV MSG_EXPRESS_STAFF_SKILL1 MSG_EXPRESS_STAFF_SKILL2 MSG_UNLOCK_FARM_GRID MSG_UNLOCK_FARM_GRID_AMOUNT MSG_FARM_UPGRADE
MSG_RIDER_LEVEL_UP MSG_PIG_FARM_LV MSG_DAILY_LOG MSG_CARRY_PEOPLE MSG_BEDS_MISSING`.split(/\s+/);

/**
 * Events that are repeated for one thing after the other, such as each item in the bag. A task without a `param` would count whichever comes first.
 */
const named = 'MSG_GOT_ITEM MSG_HAVE_ITEM MSG_HAVE_ITEM_INCLUE_WAREHOUSE MSG_PLAYER_STATE MSG_PLOT_NPC_FAVORABILITY'.split(' ');

/** Events that always name a person or a thing. */
const about =
  `MSG_FEED_PET MSG_FEED_STRAY MSG_FINISH_EXECUTE_CONVERSATION MSG_FINISH_FUN_ANY MSG_FINISH_LEARN_CLASS MSG_MAP_BUILD_CREATE_DECORATE_TYPE
MSG_MAP_BUILD_FINISH_BUILD MSG_NPC_INTERACTIVE MSG_PASS_LEARN_TEST MSG_STELL_WOOD
MSG_TALK_WITH_NEIGHBOUR MSG_TREAT_SOMEBODY MSG_USE_OFFER`.split(/\s+/);

const [CHAT, STORY] = [1, 2];
/**
 * Looks up the opening of a task in the table its `chatType` points to. Any other `chatType`
 * passes without a look at `storyId`.
 */
const untold = ({ chatType, storyId }: MainTaskRow, content: Content) =>
  ((chatType === CHAT && !content.row('chat_db', storyId)) || (chatType === STORY && !content.row('story_db', storyId))) &&
  `begins with ${storyId}, which nobody tells`;

export default checks({
  base_task_db: {
    // The param of an item message is the item's id as text, so "104001001" is wanted as the
    // number 104001001.
    wants: ({ exeMsg, param }) => (/^MSG_(GOT|HAVE)_ITEM/.test(exeMsg) ? [Number(param)] : []),
    // The first complaint that applies is the one returned. The pattern without an end also
    // catches MSG_HAVE_ITEM_INCLUE_WAREHOUSE. MSG_GOT_ITEM is in `named` but not in `standing`: it
    // may be added up, but not with an empty param. A "*" counts as a param here, as only the
    // empty string is refused.
    rule: ({ exeMsg, symbol, param }, content) =>
      (/^MSG_HAVE_ITEM/.test(exeMsg) &&
        !content.row('item_constantly_commit_db', Number(param)) &&
        `never hears how many there are of ${param}: add it to item_constantly_commit_db`) ||
      (standing.includes(exeMsg) && /ACCUMULATE/.test(symbol) && `${exeMsg} tells how things stand: compare it, don't add it up`) ||
      (about.includes(exeMsg) && param === '' && `${exeMsg} says who or what it was: name one, or "*" for all`) ||
      (named.includes(exeMsg) && param === '' && `${exeMsg} tells how each of many stands: name one`),
  },
  achievement_db: {
    gives: ['rewards[].0'],
    baseTaskId: 'base_task_db',
    nextId: 'achievement_db',
    theme: 'achievement_theme_db',
    // Exactly one ";" passes: "a;b" has two parts, "a" has one and "a;b;c" has three.
    rule: ({ title }) => title.split(';').length !== 2 && 'a title is a name and what has to be done, with ";" between',
  },
  plot_main_task_trigger_db: { startTaskId: 'plot_main_task_db' },
  force_task_db: { baseTaskId: 'base_task_db', rule: untold },
  main_task_db: { baseTaskId: 'base_task_db', rule: untold },
});
