/*
 * Plays the letterbox in a headless game, where time moves only as far as a test lets it run.
 * `begin` starts or resumes a game and returns the helpers that the tests share: letters handed to
 * the host with `arrive` reach the box after a fetch, and `from` finds them there by sender.
 * Sending and fetching are answered later, so a test lets game time pass before it looks at the
 * result, or leaves that out on purpose to interrupt a request. Other tests tap through the
 * dialogs, and check tips and texts as the player sees them.
 */
import { expect, it } from 'vitest';
import { letterOf, POST_TYPE2, SUBJECT, townWrites } from '#content/town/letters';
import { people } from '#content/town/people';
import { MemoryStorage, newGame } from '@/headless';
import { CMD } from '@/zvsdk/ZVConsts';
import type { Letter } from './letter';
import { emptySlots, filledOf, type Slots } from './slots';
import type { vPostboxCompensateDialog } from './views/vPostboxCompensateDialog';

const ENVELOPE = 130000001;
/**
 * An id in the table of items for letters, not in the bag. Taking a letter with one of these adds
 * one of bag item 104001002, as the first test checks.
 */
const BUNS = 1;
const [NEIGHBOUR] = people;
/**
 * Months count from 0 in `Date`, so this is 6 April, and `morning` is 21 hours later, on the next
 * real day.
 */
const noon = new Date(2027, 3, 6, 12).getTime();
const morning = new Date(2027, 3, 7, 9).getTime();

/**
 * Starts a game with the letterbox unlocked and a postal code assigned. Without `storage` a new
 * life begins on day 9. With it, slot, day and hour are left out, and the saved life is continued
 * from the title screen. `options` is spread last, so a test can replace the time.
 */
const begin = async (options: Parameters<typeof newGame>[0] = {}) => {
  const play = await newGame({ ...(!options.storage && { slot: 1, day: 9, hour: 8 }), now: noon, ...options });
  if (options.storage) {
    await play.tap('vGameRoleSelectDialog/buttonContinue1');
    await play.appears('vHud', 20);
  }
  const { mgrPostbox, mgrAccount, mgrBag } = play.game;
  // Assigns a changed copy, so the object that held the config before keeps its own condition.
  mgrPostbox.config = { ...mgrPostbox.config, unlockCondition: '' };
  // `own` is read below and becomes the receiver of the test letters, so there must be a postal
  // code first.
  await play.until('there is a postal code', () => mgrAccount.isHaveAccount(), 20);
  await play.live({ seconds: 2 });
  play.closeAll();
  const own = mgrAccount.getFullAccountId();
  // A sound letter that the game accepts. Tests replace single fields of it, so a refusal can be
  // traced to the field that was changed.
  const letter: Letter = {
    type1: 1,
    type2: 1,
    sendUserId: '1_900',
    receiveUserId: own,
    titleId: 1,
    contentId: 5,
    equipIds: [],
    items: [[BUNS, 2]],
    senderUuid: 'friend',
    roleId: 1,
  };
  const fetch = async () => {
    mgrPostbox.doGetPost();
    await play.live({ seconds: 3 });
  };
  // Sends the letters and then fetches them together. An object replaces fields of the default
  // letter, so `{}` sends it unchanged. A string is sent as it is, which allows content that isn't
  // valid JSON.
  const arrive = async (...letters: (Partial<Letter> | string)[]) => {
    for (const one of letters) {
      const content = typeof one === 'string' ? one : JSON.stringify({ ...letter, ...one });
      mgrPostbox.httpSendEmail({ userIds: [own], content });
    }
    await play.live({ seconds: 1 });
    await fetch();
  };
  // Looks only at letters in the box. Those that wait in `tempPosts` or `waitPosts` aren't found.
  const from = (uuid: string) => Object.values(mgrPostbox.record.allPostInfos).filter(({ base }) => base.senderUuid === uuid);
  return { play, mgrPostbox, mgrBag, own, letter, fetch, arrive, from };
};

it('a letter costs an envelope, counts towards five a day, and gets a fitting answer the next morning', async () => {
  const { play, mgrPostbox, mgrBag } = await begin();
  const mail = { type1: 1, type2: 1, receiveUserId: NEIGHBOUR!.postId, titleId: 1, contentId: 4, items: [[BUNS, 3]] as [number, number][] };
  // Waits a second after sending, because a second letter is refused while the first is under way.
  // The result of `doSendPost` is kept from before the wait.
  const send = async () => {
    const sent = mgrPostbox.doSendPost(mail, true);
    await play.live({ seconds: 1 });
    return sent;
  };
  // The office's first letter contains envelopes.
  expect([await send(), play.tips.at(-1)]).toEqual([undefined, '信封在信箱里，先把信拆了']);
  mgrPostbox.doTakeAllPost();
  // Removes the envelopes that came with the office's letters. With none in the letterbox either,
  // the tip now names the shop instead of the unopened letter.
  mgrBag.addItemAmount(ENVELOPE, -mgrBag.getItemAmount(ENVELOPE), '');
  expect([await send(), play.tips.at(-1)]).toEqual([undefined, '缺少信封，请到积分商店兑换']);
  mgrBag.addItemAmount(ENVELOPE, 9, '');
  // The properties are evaluated in order, so the letter is sent before the envelopes and buns are
  // counted. It takes 3 buns and leaves 2, too few for the same letter again.
  expect({ sent: await send(), envelopes: mgrBag.getItemAmount(ENVELOPE), left: mgrPostbox.getLeftCount(BUNS) }).toEqual({
    sent: true,
    envelopes: 8,
    left: 2,
  });
  expect([await send(), play.tips.at(-1)]).toEqual([undefined, '肉包不足']);
  // `send` uses this same object, so the letters from here on contain no buns and can't fail for
  // lack of them.
  mail.items = [];
  // One letter at a time. The second is refused, and costs nothing.
  expect([mgrPostbox.doSendPost(mail), mgrPostbox.doSendPost(mail)]).toEqual([true, undefined]);
  await play.live({ seconds: 1 });
  // With the letter with buns and the one accepted from the pair, these three make five. Five of
  // the nine envelopes are used, so 4 are left when the sixth letter is refused.
  for (let i = 0; i < 3; i++) await send();
  expect({ sent: await send(), tip: play.tips.at(-1), envelopes: mgrBag.getItemAmount(ENVELOPE) }).toEqual({
    sent: undefined,
    tip: '今日寄件已达上限',
    envelopes: 4,
  });
  mgrPostbox.onMsgAdvSuc({ adEventId: 'video_post_send_count', userData: {} });
  expect([await send(), mgrBag.getItemAmount(ENVELOPE)]).toEqual([true, 3]);

  // The next game starts from this storage, so the letters sent must be saved first.
  play.game.mgrRecord.forceRecord();
  const later = await begin({ storage: play.machine.storage, now: morning });
  await later.fetch();
  await later.fetch();
  // Answers carry the neighbour's own uid as sender. A letter that a neighbour writes unasked has
  // another sender uuid, so it doesn't disturb the count.
  const answers = later.from(NEIGHBOUR!.uid);
  // One answer for each letter that was sent: five within the daily limit and one after the video.
  // Refused letters get none, and the second fetch adds no copies.
  expect(answers.length).toBe(6);
  // The first answer is about food, as the letter was. None is repeated.
  expect(new Set(answers.map(({ base }) => base.contentId)).size).toBe(6);
  // The 0 is the place of `NEIGHBOUR` in `people`, which is how `letterOf` finds a person's texts.
  expect(answers[0]!.base).toMatchObject({ type2: POST_TYPE2.reply, contentId: letterOf(0, SUBJECT.food) });
  const { uid, base } = answers[0]!;
  const before = later.mgrBag.getItemAmount(104001002);
  expect({ gift: base.items[0], taken: later.mgrPostbox.doTakePost(uid), takenAgain: later.mgrPostbox.doTakePost(uid) }).toEqual({
    gift: [BUNS, 1],
    taken: true,
    takenAgain: false,
  });
  // The letter was taken twice above. A rise of 2 would mean that the second call paid out again
  // although it returned false.
  expect(later.mgrBag.getItemAmount(104001002) - before).toBe(1);
}, 60_000);

it('a video that ends after midnight adds its letters to the new day', async () => {
  const { play, mgrPostbox } = await begin();
  // Five letters were sent, and the last refresh was 24 hours ago, so the count belongs to
  // yesterday.
  Object.assign(mgrPostbox.record, { todaySendNum: 5, todayRefreshTime: noon - 86_400_000 });
  mgrPostbox.onMsgAdvSuc({ adEventId: 'video_post_send_count', userData: {} });
  await play.live({ seconds: 2 });
  // The day must be reset before the video is counted: 0 - 3 = -3. Without the reset it would be 5
  // - 3 = 2, and a reset afterwards would lose the three letters.
  expect(mgrPostbox.record.todaySendNum).toBe(-3);
});

it('a life pays only for its own letters, also if the player changes lives while one is sent', async () => {
  const { play, mgrPostbox, mgrBag } = await begin();
  mgrBag.addItemAmount(ENVELOPE, 3, '');
  const had = mgrBag.getItemAmount(ENVELOPE);
  expect(mgrPostbox.doSendPost({ type1: 1, type2: 1, receiveUserId: NEIGHBOUR!.postId, titleId: 1, contentId: 4 })).toBe(true);
  // No game time passes between sending and this call, so the answer comes when the managers have
  // been loaded anew. It must then neither take an envelope nor count a letter.
  play.game.mgrGameRole.loadRoleManagers();
  await play.live({ seconds: 2 });
  expect([mgrBag.getItemAmount(ENVELOPE), mgrPostbox.record.todaySendNum]).toEqual([had, 0]);
});

it('a letter without an answer from the host counts as not sent, and blocks no other', async () => {
  const { play, mgrPostbox, mgrBag } = await begin();
  mgrBag.addItemAmount(ENVELOPE, 3, '');
  const had = mgrBag.getItemAmount(ENVELOPE);
  const { mgrSdk } = play.game;
  const { sendEmailToUser } = mgrSdk;
  const send = () => mgrPostbox.doSendPost({ type1: 1, type2: 1, receiveUserId: NEIGHBOUR!.postId, titleId: 1, contentId: 4 });
  let asked = '';
  // Keeps the identifying data of the request but never answers it. The test gives the answer
  // itself, after the game has stopped waiting.
  mgrSdk.sendEmailToUser = (_mail, userData) => {
    asked = userData;
  };
  expect([send(), send()]).toEqual([true, undefined]);
  await play.live({ seconds: 16 });
  expect(play.tips.at(-1)).toContain('请稍后再试');
  mgrSdk.sendEmailToUser = sendEmailToUser;
  expect(send()).toBe(true);
  // The late answer to the first request arrives after all.
  play.game.mgrNative.onNativeCallback({ cmd: CMD.CMD_SEND_EMAIL_TO_USER_RESULT, data: { code: 1, userData: asked } });
  await play.live({ seconds: 2 });
  // Only the second letter is paid for. If the late answer to the first were still accepted, two
  // envelopes would be gone and the count would be 2.
  expect([mgrBag.getItemAmount(ENVELOPE), mgrPostbox.record.todaySendNum]).toEqual([had - 1, 1]);
});

it("a sender's count that the host didn't return is asked for again when letters are fetched", async () => {
  const { play, arrive, fetch, from } = await begin();
  const { mgrSdk } = play.game;
  const { requireAddUserScore } = mgrSdk;
  // The host stays silent about the sender's count, so the letter can't be accepted yet and
  // mustn't show in the box.
  mgrSdk.requireAddUserScore = () => {};
  await arrive({});
  expect(from('friend')).toEqual([]);
  mgrSdk.requireAddUserScore = requireAddUserScore;
  await play.live({ seconds: 15 });
  // The letter isn't sent again. The fetch has to ask for the count once more and then let in the
  // letter that was kept.
  await fetch();
  expect(from('friend').length).toBe(1);
});

it('a letter arrives once, also when the game ends while it is fetched', async () => {
  const { play, mgrPostbox, own, letter } = await begin();
  mgrPostbox.httpSendEmail({ userIds: [own], content: JSON.stringify(letter) });
  await play.live({ seconds: 1 });
  play.game.mgrRecord.forceRecord();
  const moments: Map<string, string>[] = [];
  mgrPostbox.doGetPost();
  for (let i = 0; i < 12; i++) {
    // Copies the storage before each step, as it would be found if the game ended right then. The
    // copy is needed because the game goes on writing to the same storage.
    moments.push(new Map(play.storage));
    await play.step(0.1);
  }
  // Compares the copies as text, because a `Set` would treat two maps with equal contents as
  // different. Equal moments are tried once, which saves whole game starts.
  for (const moment of new Set(moments.map((texts) => JSON.stringify([...texts])))) {
    const storage = new MemoryStorage();
    for (const [key, value] of JSON.parse(moment) as [string, string][]) storage.texts.set(key, value);
    const again = await begin({ storage });
    await again.fetch();
    await again.fetch();
    // 0 would mean that the letter was lost at this moment, 2 that it was delivered again after
    // the restart.
    expect(again.from('friend').length).toBe(1);
  }
}, 120_000);

it("letters from outside are checked, and a broken letter doesn't harm the others", async () => {
  const { mgrPostbox, arrive, from, play, letter } = await begin();
  const count = (uuid: string) => from(uuid).length;
  await arrive(
    '{"type1":1',
    'null',
    { senderUuid: 'nothing', contentId: 0 },
    // Senders who claim to be the post office, or a part of the game.
    { senderUuid: 'system', items: [[BUNS, 5000]] },
    { senderUuid: 'liar', type2: POST_TYPE2.system },
    { senderUuid: 'liar', sendUserId: '0_0' },
    { senderUuid: 'minus', items: [[BUNS, -3]] },
    {
      senderUuid: 'twice',
      items: [
        [BUNS, 3],
        [BUNS, 3],
      ],
    },
    { senderUuid: 'twice' },
    // A name that JavaScript itself uses.
    { senderUuid: '__proto__' },
    { senderUuid: 'new', items: [[99_999, 1]] },
    {},
  );
  const strangers = ['nothing', 'liar', 'minus', 'twice', '__proto__', 'new', 'friend'];
  // The second letter of 'twice' differs from the accepted one of 'friend' only in its sender. It
  // is refused because of the first, whose two entries add up to 6 buns.
  expect(strangers.map(count)).toEqual([0, 0, 0, 0, 1, 1, 1]);
  // The letter that claims to be from 'system' isn't among the names above, as the office has
  // letters of its own in the box. Its 5000 buns would give it away here.
  expect(Object.values(mgrPostbox.record.allPostInfos).some(({ base }) => base.items.some(([, amount]) => amount > 100))).toBe(false);
  expect(mgrPostbox.doTakePost(from('new')[0]!.uid)).toBe(true);

  // Up to sixty letters a day are accepted from a player.
  const { mgrSdk } = play.game;
  // Sets the senders' counts directly instead of sending sixty letters: 60 is still accepted, 61
  // is not.
  for (const [uid, score] of [
    ['busy', '60'],
    ['flood', '61'],
  ] as const)
    mgrSdk.reportUserInfoInRank('7', { uid, score });
  await play.live({ seconds: 1 });
  await arrive({ senderUuid: 'busy' }, { senderUuid: 'flood' }, { senderUuid: 'flood' });
  expect({ busy: count('busy'), flood: count('flood'), waiting: mgrPostbox.record.waitPosts.length }).toEqual({ busy: 1, flood: 0, waiting: 0 });

  // Letters for the other life wait there, if it has begun.
  play.game.mgrRecord.setRoleData(2, 'day', 3);
  await arrive({ senderUuid: 'hers', roleId: 2 });
  // Only the first life is loaded, so the letter for the second is looked up in that life's saved
  // data.
  const hers = play.game.mgrRecord.getRoleData<{ tempPosts: { content: string }[] }>(2, 'mgrPostbox_1');
  expect([count('hers'), hers?.tempPosts.map(({ content }) => JSON.parse(content))]).toEqual([0, [{ ...letter, senderUuid: 'hers', roleId: 2 }]]);

  // A letter that comes while the player leaves for the title screen is kept for the next time.
  mgrPostbox.httpSendEmail({ userIds: [letter.receiveUserId], content: JSON.stringify({ ...letter, senderUuid: 'late' }) });
  await play.live({ seconds: 1 });
  mgrPostbox.doGetPost();
  // Leaves before any time passes, so the fetched letter comes when the life is already being
  // left.
  play.game.mgrGameTimer.leaveRole();
  await play.live({ seconds: 1 });
  const kept = play.game.mgrRecord.getRoleData<{ tempPosts: { content: string }[] }>(1, 'mgrPostbox_1');
  expect(kept?.tempPosts.map(({ content }) => JSON.parse(content).senderUuid)).toEqual(['late']);
}, 60_000);

it('letters wait for room in a full box, and starred ones are never deleted', async () => {
  const { mgrPostbox, arrive, from } = await begin();
  // Leaves room for exactly two more unread letters and one opened letter, so three of the five
  // below have to wait.
  mgrPostbox.config = { ...mgrPostbox.config, newPostLimit: mgrPostbox.getPostArrNew().length + 2, lookedPostLimit: 1 };
  await arrive(...Array.from({ length: 5 }, (_, i) => ({ contentId: i + 1 })));
  expect([from('friend').length, mgrPostbox.record.tempPosts.length]).toEqual([2, 3]);
  const [first, second] = from('friend').map(({ uid }) => uid);
  mgrPostbox.doStarPost(first!);
  mgrPostbox.doTakePost(first!);
  mgrPostbox.doTakePost(second!);
  // Each letter taken made room for a waiting one, so 3 became 1. The box holds one opened letter,
  // and the starred one stays although the other was opened later.
  expect([mgrPostbox.record.tempPosts.length, mgrPostbox.getPostArrLooked()]).toEqual([1, [first]]);
});

it('the office sends envelopes and festival greetings, and a neighbour writes each day, nothing twice', async () => {
  const { play, mgrPostbox } = await begin({ now: new Date(2027, 5, 8, 12).getTime() });
  const titles = () => Object.values(mgrPostbox.record.allPostInfos).map(({ base }) => base.contentId);
  expect(titles()).toEqual([211]);
  expect(Object.values(mgrPostbox.record.allPostInfos)[0]!.base.items).toEqual([[townWrites.envelopeId, 5]]);
  // The 9th comes twice, so the box is opened again on a day whose letters have already come.
  for (const day of [9, 9, 10]) {
    play.machine.setDate(new Date(2027, 5, day, 12).getTime());
    mgrPostbox.doAboutOpenDialog();
    await play.live({ seconds: 2 });
  }
  expect(titles().filter((id) => id === 213).length).toBe(1);
  expect(titles().filter((id) => id > 1000).length).toBe(1);
  expect(mgrPostbox.getRedPointNum()).toBe(0);
});

it('the player can read, take and answer a letter from the open letterbox', async () => {
  const { play, mgrPostbox, mgrBag } = await begin();
  // The office's letters are taken. A neighbour writes while the box is open.
  mgrPostbox.doTakeAllPost();
  await play.tap('vGotItemDialog/buttonSure');
  // Collects the faults of the screens on the way and checks them at the end, so one run shows
  // them together.
  const faults: string[] = [];
  const look = async () => {
    await play.live({ seconds: 1 });
    faults.push(...(await play.faults()));
  };
  await play.open('vPostboxDialog');
  await look();
  const waiting = mgrPostbox.getPostArrNew().length;
  await play.tap('vPostboxItem/buttonLook');
  await look();
  await play.tap('vPostboxLookDialog/buttonTake');
  await play.tap('vGotItemDialog/buttonSure');
  expect(mgrPostbox.getPostArrNew().length).toBe(waiting - 1);
  // Counted after the letter was taken, so that its gifts can't change the difference checked
  // below.
  const envelopes = mgrBag.getItemAmount(ENVELOPE);
  await play.tap('vPostboxLookDialog/buttonReply');
  await look();
  await play.tap('vPostboxSendDialog/buttonSend');
  expect(play.tips.at(-1)).toBe('请填写称呼');
  await play.tap('vPostboxSendDialog/buttonPre');
  await look();
  await play.tap('vPostboxSendChooseDialog/老街坊：');
  await play.tap('vPostboxSendChooseDialog/buttonSure');
  await play.tap('vPostboxSendDialog/buttonContent');
  await play.tap('vPostboxSendChooseDialog/吃了没有');
  await play.tap('vPostboxSendChooseDialog/buttonClose');
  await play.live({ seconds: 3 });
  // The list shows the short line that was tapped, the letter the long text. The choice counts
  // although the list was left with the close button.
  expect(play.texts()).toContain('　　你吃饭了没有？别光说吃了，说说吃了什么。');
  await play.tap('vPostboxSendItem/buttonItem');
  await look();
  await play.tap('vPostboxSendItemItem/buttonItem');
  await look();
  await play.tap('vPostboxSendItemDialog/buttonOk');
  await play.tap('vPostboxSendItemDialog/buttonOkAll');
  await play.live({ seconds: 1 });
  await play.tap('vPostboxSendDialog/buttonSend');
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 5 });
  expect({
    dialogOpen: play.shows('vPostboxSendDialog'),
    envelopesUsed: envelopes - mgrBag.getItemAmount(ENVELOPE),
    sentToday: mgrPostbox.record.todaySendNum,
  }).toEqual({ dialogOpen: false, envelopesUsed: 1, sentToday: 1 });
  expect([play.shows('vPostboxLookDialog/buttonStar'), play.shows('vPostboxLookDialog/buttonReply')]).toEqual([true, false]);
  expect(faults).toEqual([]);
}, 60_000);

it('closing a letter closes its list of sentences too', async () => {
  const { play } = await begin();
  play.closeAll();
  await play.open('vPostboxSendDialog');
  await play.tap('vPostboxSendDialog/buttonContent');
  await play.tap('vPostboxSendDialog/buttonClose');
  await play.live({ seconds: 1 });
  expect(play.dialogs()).toEqual([]);
});

it('developers can send more than any player, and nobody else can claim to be them', async () => {
  const { play, mgrPostbox, own } = await begin();
  await play.open('vPostboxCompensateDialog');
  const view = play.view('vPostboxCompensateDialog') as vPostboxCompensateDialog;
  const add = async (id: string, count: string) => {
    view.editboxItemIdx.string = id;
    view.editboxItemCount.string = count;
    await play.tap('vPostboxCompensateDialog/buttonItemAdd');
    return play.tips.at(-1);
  };
  // Each call is awaited before the next, so each tip belongs to its own input. 0.9 is refused
  // although it is above 0: only whole pieces count.
  expect({ noId: await add('', '1'), unknownId: await add('999', '1'), tooFew: await add('1', '0.9') }).toEqual({
    noId: '物品idx为空',
    unknownId: '邮箱物品表中不包含这个idx',
    tooFew: '物品数量必须大于0',
  });
  // The id is read as 1 despite the letters after it, as the search for item 1 below shows. Forty
  // is more than a player could send in a day.
  await add('1abc', '40');
  await play.tap('vPostboxCompensateDialog/buttonSend');
  expect(play.tips.at(-1)).toBe('请完整填写邮政编码');
  await play.tap('vPostboxCompensateDialog/buttonAccount');
  for (const digit of play.game.mgrAccount.getFullAccountIdZero().replace('_', '')) await play.tap(`vPostboxSendAccountDialog/button${digit}`);
  await play.tap('vPostboxSendAccountDialog/buttonSure');
  await play.tap('vPostboxCompensateDialog/buttonSend');
  await play.live({ seconds: 2 });
  expect(play.tips.at(-1)).toBe(`向用户 ${own} 发送邮件成功`);
  play.closeAll();
  // The letter comes while the box is open, and is shown there.
  await play.open('vPostboxDialog');
  await play.live({ seconds: 2 });
  expect(play.texts()).toContain(`${mgrPostbox.getPostArrNew().length}/${mgrPostbox.config.newPostLimit}`);
  expect(mgrPostbox.getRedPointNum()).toBe(0);
  const fromMakers = () =>
    Object.values(mgrPostbox.record.allPostInfos).filter(({ base }) => base.items.some(([id, count]) => id === 1 && count === 40));
  expect(fromMakers().length).toBe(1);
  // The letter is still there after a restart.
  mgrPostbox.loadDefault();
  expect(fromMakers().length).toBe(1);
});

it.each([
  [1, 1058],
  [2, 30_000_020],
] as const)('in life %i the letterbox on the square opens at its step, with a first letter in it', async (slot, step) => {
  // Doesn't use `begin`, which would remove the unlock condition that is tested here.
  const play = await newGame({ slot, day: 9, hour: 9, now: noon });
  const { mgrPostbox, mgrPlot } = play.game;
  expect(mgrPostbox.isOpen()).toBe(false);
  mgrPlot.unlockNewTaskId(step);
  await play.live({ seconds: 8 });
  play.closeAll();
  play.world.transmitToFunc('BuildingPostbox');
  await play.live({ seconds: 2 });
  play.closeAll();
  await play.live({ seconds: 1 });
  await play.tap('buttonAction');
  await play.tap('看看信箱');
  await play.live({ seconds: 1 });
  expect(play.texts()).toContain('永兴邮局');
});

it('sends the selected item, also when the player forgot to put it into the envelope', async () => {
  const { play } = await begin();
  // The callback does nothing: the dialog writes into the `chooseItems` that it was given, and the
  // result is read from there.
  const send = async (chooseItems: Slots, ...taps: string[]) => {
    await play.open('vPostboxSendItemDialog', { idx: 0, chooseItems, bGet: false, onSureCb: () => {} });
    for (const words of taps) await play.tap(`vPostboxSendItemDialog/${words}`);
    await play.settle();
    return filledOf(chooseItems);
  };
  const FIRST = 'vPostboxSendItemItem';
  // The default `[]` makes both values undefined if nothing was packed, so the next check fails
  // clearly instead of the destructuring throwing.
  const [[chosen, amount] = []] = await send(emptySlots(), FIRST, '就这些');
  expect([chosen, amount]).toEqual([expect.any(Number), 1]);
  // A letter that is already packed stays as it is.
  expect(await send([[BUNS + 1, 2], null, null], FIRST, '就这些')).toEqual([[BUNS + 1, 2]]);
});

it('new letters get valid ids, even if a broken one is in the save', async () => {
  const { mgrPostbox } = await begin();
  mgrPostbox.simulateOneMail();
  const kept = mgrPostbox.record.allPostInfos;
  // Objects list whole-number keys first, in ascending order, so the last entry has the highest
  // id.
  const [id, letter] = Object.entries(kept).at(-1)!;
  Object.assign(kept, { a: structuredClone(letter) });
  mgrPostbox.loadDefault();
  mgrPostbox.simulateOneMail();
  // Keys that aren't numbers come after the numbers, so 'a' would be last here if loading had kept
  // it. The new id must follow the highest valid one.
  expect(Object.keys(kept).slice(-2)).toEqual([id, String(Number(id) + 1)]);
});
