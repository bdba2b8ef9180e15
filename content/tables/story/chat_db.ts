/*
 * Gathers the phone chats of several storylines in one table and adds the first calls of the
 * mother and the aunt. The aunt's sums for the tickets are worked out from the debt, while the
 * mother's 900 and the 90 for seven days more are plain text and don't follow a changed debt.
 */
import { oldHouseChats } from '#content/goods/oldHouseNews';
import { dearer } from '#content/goods/series/debts';
import { callsWhileBuilding } from '#content/tables/cataclysm/callsWhileBuilding.story';
import { reminderChats } from '#content/tables/story/reminders.story';
import { sisterDebts } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';
import { chat } from '../../goods/chat';
import { goodNights } from '../../goods/goodNight';

/**
 * The aunt names the day and amount of this debt, so the tickets have to stay first in
 * `sisterDebts`.
 */
const tickets = sisterDebts[0]!;

/**
 * `debts.ts` fills the same table, so ids must differ from those there too.
 */
export default rows('chat_db', 'common', [
  ...reminderChats,
  ...callsWhileBuilding,
  ...goodNights,
  ...oldHouseChats,
  // The first call from home, right after the bus has gone.
  ...chat(
    120_001,
    'mother',
    [
      ['到了没？吃了没？别说吃了，说吃的什么。', ['还没吃', '一个馒头', ['车上有只鸡，没吃成', '看了一路吧？那是人家的鸡，别惦记。']]],
      ['>sad 信封里的钱先买饭，别省。省下来的饭，最后都变成药。', ['知道了', ['爸的腿怎么样？', '你爸好着呢，昨天把医院的椅子修好了两把。']]],
      ['去人才市场找个姓苗的，你表舅说她给人找活，头一回不收钱。', ['这就去', '妈，我会挣到钱的']],
      ['不急，……不急。车票，你爸半个月的药，老乡垫了九百，礼拜天还。晚七天，添九十。'],
    ],
    [2, 15],
  ),
  // The aunt's first call: she has added up what six years with her have cost.
  ...chat(100, 'aunt', [
    ['>sad 碗少了两个，人也少了两个。'],
    [
      '>sad 养你们六年，饭、学费、操心、一颗牙、两张车票，一共一万五千三百四十。我数过两遍。',
      ['我会还的', ['那颗牙是您打掉的', '我打的是苍蝇，牙自己凑过来的。苍蝇我没算你钱。'], ['六年的活怎么算？', '活算在饭里了。不然饭还要贵。']],
    ],
    [
      `>sad 头一笔是车票：第${tickets.day}天晚上${tickets.amount}块。少一块，就再过七天，我来你们门口数${dearer(tickets.amount)}。`,
      ['不用来，我寄给您', ['门口我们还没有', '那我坐路边数。路边不要钱。']],
    ],
    ['那个手机是旧的，别弄丢了，也是钱。'],
  ]),
]);
