import { opens } from '#content/goods/opens';
import type { OptionRow } from '@/game/options/rows';
import { CHANGED_MIND } from './answers';

/** First id of the options for dinner with the family: 0 is added if the mother asks for it, otherwise the heroine's number. */
const FAMILY_DINNERS = 514_004_500;
const NOT_TODAY = [0, 4, 11, 18].map((who) => `SINCEOFFER(${FAMILY_DINNERS + who})>0`).join('&&');
/** The parents are in town and free, the restaurant stands, nobody has had supper or has been there today, and it is not too late. */
const PARENTS_COME = `FAMILY==2&&PARENTSOUT==0&&TREATING==0&&RUINED(9)==0&&HOUR>=11&&HOUR<20&&[HOUR<17||SUPPER==1]&&${NOT_TODAY}`;
/** No heroine has left without a goodbye. */
const NOBODY_MISSED = 'MISSING(4)==0&&MISSING(18)==0';
/** The town is open. While it is closed after the flood, nobody has a flat to move out of or a door for flowers. */
const TOWN_STANDS = 'TOWNCLOSED==0&&WARNED==0';
/** The player is alone, or only with the heroine whom they are going to marry. */
export const NO_FRIEND_BESIDE = '[TREATING==0||TREATING==4&&ENGAGED(4)==1||TREATING==11&&ENGAGED(11)==1||TREATING==18&&ENGAGED(18)==1]';
const familyDinner: OptionRow['effects'] = [{ do: 'act', verb: 'love.family' }];
/** Step of each heroine's story after which she and the player's mother know each other. */
const knowsMother = { 4: 54, 11: 56, 18: 57 } as const;
/** Chapter in which 七月 pays the last of her family's debts. Afterwards the player can't help her with money any more. */
const PAID_UP = 428;
const opensJar = (text: string): OptionRow['effects'] => [{ do: 'ask', title: '存钱罐', text, yes: [{ do: 'act', verb: 'love.jar' }] }];
const comesAlong = (npc: string | number, step: number): string => `LOVED==${npc}&&LOVE(${npc})>=${step}&&SULKS(${npc})==0`;

/** Rows of `love_house_moving_db`, by heroine. */
const moves = { 4: 1, 11: 2, 18: 3 } as const;
/** The snack that each heroine likes during a working day, and her words. */
const snacks = {
  4: { itemId: 104001010, name: '茶叶蛋', says: ['裂纹，真的。蛋，也是真的。', '壳上二十一道。我收着看。', '茶叶蛋，一只，今天。谢谢。'] },
  11: { itemId: 104001004, name: '花卷', says: ['它也是花！能吃的花！', '它还热着，手心都醒了。', '我咬它，它不疼吧？'] },
  18: { itemId: 104001002, name: '肉包', says: ['热的！……你一半，我一半。', '我吃过了。……昨天吃过了。', '你怎么知道我在这条街！'] },
} as const;

/** Options with a heroine whom the player knows. Their names are used in `townTalk.ts`. */
const withHer = (name: string, npc: keyof typeof CHANGED_MIND): Record<string, OptionRow> => ({
  [`${name}Gift`]: {
    id: 514_004_100 + npc,
    name: '送你个东西',
    Condition: `LOVE(${npc})>11`,
    does: ['MSG_SEND_GIFT_SOMEBODY'],
    effects: [{ do: 'act', verb: 'love.gift' }],
  },
  [`${name}Meal`]: {
    id: 514_004_200 + npc,
    name: '请你吃饭',
    Condition: `LOVE(${npc})>=13&&TREATING==0`,
    hours: { from: 7, to: 19 },
    once: 'day',
    does: ['MSG_TREAT_SOMEBODY'],
    effects: [{ do: 'act', verb: 'love.treat', npc }],
  },
  [`${name}Snack`]: {
    id: 514_004_700 + npc,
    name: `带了${snacks[npc].name}`,
    Condition: `LOVE(${npc})>11&&SULKS(${npc})==0&&ITEM(${snacks[npc].itemId})>=1`,
    effects: [
      { do: 'act', verb: 'love.send', optionId: 514_004_700 + npc },
      { do: 'items', list: [[snacks[npc].itemId, -1]] },
      { do: 'relation', npc, favour: 1 },
      { do: 'say', who: 'npc', texts: [...snacks[npc].says] },
    ],
  },
  [`${name}Sulks`]: {
    id: 514_004_400 + npc,
    name: '哄哄她',
    Condition: `SULKS(${npc})==1`,
    once: 'day',
    effects: [{ do: 'act', verb: 'love.coax' }],
  },
  [`${name}Family`]: {
    id: FAMILY_DINNERS + npc,
    name: '跟爸妈吃饭',
    Condition: `${comesAlong(npc, knowsMother[npc])}&&${PARENTS_COME}`,
    once: 'day',
    effects: familyDinner,
  },
  // The player helps the heroine to move house.
  [`${name}Move`]: {
    id: 514_004_600 + npc,
    name: '帮你搬家',
    Condition: `LOVE(${npc})>30&&DAY>=76&&HOUR>=7&&HOUR<20&&${TOWN_STANDS}`,
    once: 'save',
    effects: [{ do: 'act', verb: 'moving.help', id: moves[npc], favour: 6 }],
  },
  // The player returns to the heroine's question whether the two are a couple, because she doesn't ask again.
  [`${name}Answer`]: {
    id: 514_004_300 + npc,
    name: '我想好了',
    Condition: `ANSWER(${npc})==2&&ASKING==0&&LOVE(${npc})>0&&${NOBODY_MISSED}`,
    effects: [
      {
        do: 'story',
        id: CHANGED_MIND[npc],
        after: [{ do: 'act', verb: 'love.decide', npc }, opens('vLoveBlankDescDialog', { id: npc })],
      },
    ],
  },
});

export const loveOffers: Readonly<Record<string, OptionRow>> = {
  ...withHer('qiyue', 4),
  ...withHer('tinger', 11),
  ...withHer('yuyan', 18),
  /** Dinner with the family, if the mother asks for it. */
  bringHer: {
    id: FAMILY_DINNERS,
    name: '叫她来吃饭',
    Condition: `[${Object.entries(knowsMother)
      .map(([npc, step]) => comesAlong(npc, step))
      .join('||')}]&&${PARENTS_COME}`,
    once: 'day',
    effects: familyDinner,
  },
  share: {
    id: 514_004_010,
    name: '入一股',
    Condition: `LIFE==1&&LOVE(4)>41&&LIVED(${PAID_UP})==0`,
    does: ['MSG_PAY_QIYUE'],
    effects: [
      { do: 'act', verb: 'love.pay', amount: 30 },
      { do: 'relation', npc: 4, trust: 1 },
      { do: 'say', who: 'npc', texts: ['收到，三十。收据，拿好。', '三十，真的。日期也是真的。', '又一笔。账本今天不叹气。'] },
    ],
  },
  savings: { id: 514_004_030, name: '存钱罐', Condition: 'LOVE(11)>53', effects: [opens('vLoveBankDialog')] },
  // Parcels that the heroines have left for the player
  yuyanDiary: {
    id: 514_004_070,
    name: '雨烟的包裹',
    Condition: 'LEFT(18)==1',
    effects: [opens('vLoveDiaryDialog', { bGuyuyan: true })],
  },
  qiyueDiary: {
    id: 514_004_071,
    name: '七月的包裹',
    Condition: 'LEFT(4)==1',
    effects: [opens('vLoveDiaryDialog', { bGuyuyan: false })],
  },
  upriver: {
    id: 514_004_060,
    name: '去栖云乡找她',
    // Only after the dream in which the player hears the goodbye of 雨烟.
    Condition: 'MISSING(18)==1&&PLOTTASK(216106030)>1',
    effects: [opens('vLoveGuyuyanBack1Dialog')],
  },
  herFather: {
    id: 514_004_061,
    name: '看七月的父亲',
    Condition: 'MISSING(4)==1&&PLOTTASK(216107030)>1',
    effects: [opens('vLoveQiyueBack1Dialog')],
  },
  register: {
    id: 514_004_050,
    name: '登记结婚',
    Condition: `[ENGAGED(4)==1||ENGAGED(11)==1||ENGAGED(18)==1]&&FAMILY==2&&MARRIED==0&&${NO_FRIEND_BESIDE}&&${NOBODY_MISSED}&&HOUR>=9&&HOUR<18&&RUINED(11)==0`,
    does: ['MSG_FINISH_MARRY_REGISTER'],
    effects: [{ do: 'act', verb: 'love.marry' }],
  },
  /** Opens the savings jar to pay for the wedding. */
  breakJar: {
    id: 514_004_040,
    name: '打开存钱罐',
    Condition: 'ENGAGED(11)==1&&MARRIED==0&&SAVED>0',
    effects: opensJar('打开以后，里面的钱都拿出来办喜事。现在打开吗？'),
  },
  /** Opens the savings jar after the wedding, if money has come in since. */
  emptyJar: {
    id: 514_004_041,
    name: '打开存钱罐',
    Condition: 'ENGAGED(11)==1&&MARRIED==1&&SAVED>0',
    effects: opensJar('打开以后，里面的钱都拿出来过日子。现在打开吗？'),
  },
  /** Brings flowers to fourteen doors with 婷儿. */
  flowerRound: {
    id: 514_004_021,
    name: '陪你送花',
    Condition: `LIFE==1&&LOVE(11)>30&&DAY>=91&&HOUR<19&&${TOWN_STANDS}`,
    once: 'day',
    effects: [{ do: 'act', verb: 'love.flowers' }],
  },
  flowers: { id: 514_004_020, name: '挑枝花', effects: [opens('vGeneralShopDialog', { type: 15 })] },
};
