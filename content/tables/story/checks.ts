import { untimely } from '#content/goods/fitting';
import type { PlotMainTaskRow } from '@/game/story/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import { type Content, checks, loops, wordsOf } from '../../checks';

const most = (text: string | undefined, signs: number, what: string) =>
  (text?.length ?? 0) > signs && `${what} is longer than ${signs} signs: ${text}`;

/** Deeds after which somebody has already answered the player, in a talk or on the phone. */
const TOLD = ['MSG_FINISH_STROY', 'MSG_FINISH_EXECUTE_CONVERSATION', 'MSG_PAY_LOAN'];
const PHOTOGRAPH = 4;
/** `MOST_THANKS`: 元 that thanks may bring at most, half a day's pay, because the player lives by work. */
const [GOLD, MOST_THANKS] = [2, 320];
/** 元 that thanks for a mere talk may bring at most: the pay for two hours of the simplest work. */
const FOR_A_TALK = 40;
/** Whether a step may pay more: work for the town has no wage and is paid at its end, and a player who brings something has paid for it. */
const isPaidLater = ({ id, price, needs }: PlotMainTaskRow) => /^(216|1902)/.test(String(id)) || Boolean(price ?? needs);
/** Whether the player gives something away in this step, such as a coin, a bone or a fare. Such a step has no pay. */
const isGift = ({ id, bGives, price, baseTaskId }: PlotMainTaskRow, content: Content) =>
  bGives ||
  (price && content.row('small_wish_db', id)?.bPage) ||
  ['MSG_GIVE_ALMS_TO_BEGGAR', 'MSG_FEED_STRAY'].includes(content.row('base_task_db', baseTaskId)?.exeMsg ?? '');
const isTalk = ({ baseTaskId }: PlotMainTaskRow, content: Content) => content.row('base_task_db', baseTaskId)?.exeMsg === 'MSG_FINISH_STROY';
/**
 * Whether the player does this step without being asked: a need of the day, a photograph, or something for an evening for two. In a
 * daily story (`bPage`) somebody always asks.
 */
const isOwn = ({ id, taskType, preTitle }: PlotMainTaskRow, content: Content) =>
  (taskType === PHOTOGRAPH && !content.row('small_wish_db', id)?.bPage) || preTitle === '七夕：' || content.row('small_wish_db', id)?.bAgain;
/** Whether a step leads to the usual place of somebody who spends some hours of the day elsewhere. It should lead to the person. */
const isMissed = (place: string | undefined, tag: string | undefined, content: Content) =>
  tag !== undefined && place !== tag && content.rows('fix_NPC_behavior_db').some(({ npcName }) => npcName === tag);
const endsInSilence = (row: PlotMainTaskRow, content: Content) =>
  row.title !== '' &&
  !row.nextId &&
  !row.finisTaskNpcTag &&
  !TOLD.includes(content.row('base_task_db', row.baseTaskId)?.exeMsg ?? TOLD[0]!) &&
  !isOwn(row, content) &&
  !content.row('plot_thanks_db', row.id);

const plain = (words = '') => words.replace(/[？。！，…\s]/g, '');
/** Whether the player would say the words on the button again in the first lines of the talk. */
const saysAgain = ({ executeTitle, executeTaskStoryId = 0 }: PlotMainTaskRow, content: Content): boolean => {
  let turn = executeTitle ? content.row('story_db', executeTaskStoryId) : undefined;
  for (let i = 0; i < 4 && turn; i++) {
    if (plain(turn.conversation) === plain(executeTitle)) return true;
    turn = content.row('story_db', turn.continueJumpId ?? 0);
  }
  return false;
};

/** Whether an item is of use: it can be worn, ridden, driven or fished with, stands in a room, opens an offer, or is the phone or the magnet for the river. */
const isOfUse = (itemId: string, content: Content): boolean =>
  [ItemConst.ITEM_ID_NEW_PHONE, ItemConst.ITEM_ID_MAGNET].map(String).includes(itemId) ||
  (['role_cloth_db', 'vehicle_db', 'car_db', 'finshing_rod_db', 'furniture_db'] as const).some((table) =>
    JSON.stringify(content.rows(table)).includes(itemId),
  ) ||
  content.rows('fix_NPC_option_db').some(({ Condition }) => Condition && RegExp(`ITEM\\(${itemId}\\)>0|SEEN\\(${itemId}\\)`).test(Condition)) ||
  content.rows('light_event_tent_db').some(({ condition }) => condition?.includes(`OWNED(${itemId})>0`));

export default checks({
  story_db: {
    'optionJumpId[]': 'story_db',
    continueJumpId: 'story_db',
    soundId: 'sound_db',
    npcId: 'plot_npc_db',
    'optionEffects[]': 'fix_NPC_option_db',
    rule: (row, content) => {
      const after = (id: number) => {
        const turn = content.row('story_db', id);
        return turn ? [...(turn.optionJumpId ?? []), turn.continueJumpId ?? 0] : [];
      };
      return (
        most(row.conversation ?? row.narrator, 60, 'a line') ||
        (row.conversation?.startsWith('/') && 'begins with a face that cannot be read; write it as "/angry …"') ||
        row.textOptionTitles?.map((title) => most(title, 8, 'an option')).find(Boolean) ||
        (loops(row.id, after) && 'leads back to itself')
      );
    },
  },
  plot_main_task_db: {
    gives: ['rewardItems[].0'],
    wants: ['needs[].0'],
    baseTaskId: 'base_task_db',
    nextId: 'plot_main_task_db',
    'brachStartIds[]': 'plot_main_task_db',
    firstReceiveStoryId: 'story_db',
    executeTaskStoryId: 'story_db',
    finisTaskStoryId: 'story_db',
    rule: (row, content) => {
      const { title, shortDesc, executeTaskNpcTag: tag } = row;
      const missed = [
        [row.receiveTaskPathPointId, tag],
        [row.finishTaskPathPoint, row.finisTaskNpcTag],
      ].find(([place, whom]) => isMissed(place, whom, content));
      return (
        (row.rewardItems?.some(([id, amount]) => id === GOLD && amount > MOST_THANKS) &&
          `thanks with more than ${MOST_THANKS} 元: give something that stays, or let work pay it`) ||
        (isTalk(row, content) &&
          !isPaidLater(row) &&
          row.rewardItems?.some(([id, amount]) => id === GOLD && amount > FOR_A_TALK) &&
          `a talk that brings more than ${FOR_A_TALK} 元 is worth more than work`) ||
        (isGift(row, content) &&
          row.rewardItems?.some(([id, amount]) => id === GOLD && amount > 1) &&
          'a gift that pays: let somebody say thank you, or give a bite in return') ||
        (missed && `${missed[1]} goes about: lead to him, not to ${missed[0]}`) ||
        (saysAgain(row, content) && `the player has just said “${row.executeTitle}”, and says it again`) ||
        untimely([row.desc ?? '', ...wordsOf(row.executeTaskStoryId, content), ...wordsOf(row.finisTaskStoryId, content)], row.condition) ||
        most(title, 8, 'a title') ||
        most(shortDesc?.replace('%taobao', ''), 18, 'what is to be done') ||
        (endsInSilence(row, content) &&
          'whoever asked for it says nothing when it is done: let him speak in `thanks` of its storyline, or in content/goods/thanks.ts for pages and favours') ||
        (tag && !content.rows('fix_NPC_feedback_db').some(({ npcTag }) => npcTag === tag) && `nobody can talk to ${tag}`)
      );
    },
  },
  small_wish_db: {
    id: 'plot_main_task_db',
    rule: ({ id, when, price }, content) => {
      const { exeMsg, param = '' } = content.row('base_task_db', content.row('plot_main_task_db', id)?.baseTaskId ?? 0) ?? {};
      // Badges of the town are only for show, and before the flood there are none.
      const bToKeep = Boolean(price) && exeMsg === 'MSG_HAVE_ITEM' && !/SINCEFLOOD|FLOODSTAGE>=/.test(when);
      return bToKeep && !isOfUse(String(param), content) && 'is paid for and then of no use: let somebody offer something to whoever has it';
    },
  },
  plot_thanks_db: { rule: ({ says }) => most(says, 40, 'a word of thanks') },
  task_trigger_condition_db: { id: 'plot_main_task_db' },
  so_far_db: { rule: ({ who, last }) => most(who, 24, 'who somebody is') || most(last, 24, 'what happened last') },
  black_screen_content_db: { rule: ({ content }) => !content && 'has nothing to say' },
  chat_db: {
    'optionJumpIds[]': 'chat_db',
    soundId: 'sound_db',
    'optionEffects[]': 'fix_NPC_option_db',
    repaymentEffectId: 'fix_NPC_option_db',
    rule: (row, content) =>
      most(row.conversation, 40, 'a message') ||
      (!row.bOver && !row.optionJumpIds?.length && 'the chat ends here, but bOver is not set') ||
      (loops(row.id, (id) => content.row('chat_db', id)?.optionJumpIds ?? []) && 'leads back to itself'),
  },
});
