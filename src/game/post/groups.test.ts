/*
 * Plays whole games without a screen and checks the help groups from founding to leaving, through
 * the dialogs as well as by direct calls. `begin` starts or resumes a game and hands out its
 * managers, `found` adds a finished group, and `play.live` lets time pass so that answers from the
 * host can arrive. Some tests replace single methods of `mgrSdk` to answer with failures, twice or
 * not at all. Others restart from saved storage to see what survives. Expectations are mostly
 * compared as one array or object, so a failure shows the related values together.
 */
import { expect, it } from 'vitest';
import { IN_GROUP, letterOf } from '#content/town/letters';
import { people } from '#content/town/people';
import { MemoryStorage, newGame, type Play } from '@/headless';
import { DAY_MS } from '@/zvframework/tools/time';
import { CMD } from '@/zvsdk/ZVConsts';
import { analysisScore } from './groups/entries';
import { Guild } from './groups/Guild';
import type { Gift } from './letter';
import { type Applicant, POST_BOX_GROUP_APLICATION_STATE as STATE } from './postRecord';

const [ENVELOPE, VOUCHER, GOLD] = [130000001, 10000411, 2];
/**
 * Months count from 0, so this is 6 April 2027 at 12:00 local time. The tests' short waits stay
 * far from midnight, and a new day comes only where a test sets the clock.
 */
const noon = new Date(2027, 3, 6, 12).getTime();

const begin = async (options: Parameters<typeof newGame>[0] = {}) => {
  // Without storage a new life begins in slot 1 on day 9 at 8:00. With storage these three are
  // left out, since the saved life brings its own. The options come last and override the
  // defaults, such as `slot: 2` or a later `now`.
  const play = await newGame({ ...(!options.storage && { slot: 1, day: 9, hour: 8 }), now: noon, fps: 20, ...options });
  // A stored game starts at the role selection, so it has to be continued by hand before the
  // managers hold its data.
  if (options.storage) {
    await play.tap('vGameRoleSelectDialog/buttonContinue1');
    await play.appears('vHud', 20);
  }
  const { mgrPostbox, mgrAccount, mgrBag } = play.game;
  // Replaces the config by a copy that differs in `unlockCondition`, which leaves the original row
  // unchanged.
  mgrPostbox.config = { ...mgrPostbox.config, unlockCondition: '' };
  // The account must exist before `own` is read below, because the tests compare it with the
  // `postId` of members.
  await play.until('there is a postal code', () => mgrAccount.isHaveAccount(), 20);
  await play.live({ seconds: 3 });
  play.closeAll();
  // Reads the bag anew at each call, as [vouchers, gold], so it can be used before and after a
  // step.
  const has = () => [mgrBag.getItemAmount(VOUCHER), mgrBag.getItemAmount(GOLD)];
  return { play, mgrPostbox, mgrBag, own: mgrAccount.getFullAccountId(), has };
};
/** Founds a group, which costs a voucher and 600 元. */
const found = async ({ play, mgrPostbox, mgrBag }: Awaited<ReturnType<typeof begin>>) => {
  mgrBag.addItemAmount(VOUCHER, 1, '');
  play.gold = 600;
  expect(mgrPostbox.tryCreateGuild()).toBe(true);
  // `tryCreateGuild` returns true as soon as founding begins. The group can be used once the first
  // member, the president, is listed.
  await play.until('it is founded', () => mgrPostbox.myGuildMemberInfos.length > 0, 10);
};
/**
 * A wish list is stored as JSON text of [id, amount] pairs. An empty or absent text counts as no
 * wishes, because `JSON.parse` would throw on it.
 */
const wishOf = ({ wishList }: { wishList: string }): Gift[] => JSON.parse(wishList || '[]');
/** Lets the host answer. */
const answer = (play: Play, cmd: string, data: object) => {
  const { mgrSdk } = play.game as unknown as { mgrSdk: { onAnswer(answer: object): void } };
  mgrSdk.onAnswer({ responseData: { cmd, data } });
};
/**
 * Confirms a prompt and then waits, since what was confirmed is answered later. Steps that need
 * several answers in a row pass a longer wait.
 */
const ask = async (play: Play, wait = 1) => {
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: wait });
};

it('a lone player founds a group, and a neighbour joins it every morning', async () => {
  const game = await begin();
  const { play, mgrPostbox, mgrBag, own, has } = game;
  await play.open('vPostboxDialog');
  await play.tap('buttonHelpEachOther');
  await play.tap('buttonCreateGroup');
  await play.tap('buttonCreate');
  // Without a voucher and gold the dialog stays open, so the same button can be tried again after
  // they are added.
  expect([play.tips.at(-1), play.shows('vPostboxHelpCreateDialog')]).toEqual(['材料不足，无法创建互助组哦', true]);
  mgrBag.addItemAmount(VOUCHER, 1, '');
  play.gold = 600;
  await play.tap('buttonCreate');
  // The cost leaves the bag at once, while the result is still awaited: [1, 600] becomes [0, 100].
  expect({ held: has(), waiting: mgrPostbox.isInCreateWait(), canJoin: play.shows('vPostboxHelpTryJoinDialog') }).toEqual({
    held: [0, 100],
    waiting: true,
    canJoin: false,
  });
  await play.appears('vPostboxHelpCreateResultDialog', 12);
  await play.settle();
  expect(play.texts()).toContain('id：10000');
  await play.tap('vPostboxHelpCreateResultDialog/buttonOk');
  await play.live({ seconds: 1 });
  // The holdings are the same as during the wait, so success takes nothing a second time.
  expect({ president: mgrPostbox.isGuildPresident(), held: has(), oneOfFour: play.texts().includes('(1/4)') }).toEqual({
    president: true,
    held: [0, 100],
    oneOfFour: true,
  });
  expect(await play.faults()).toEqual([]);

  // The player gets one envelope a day, however often they check in.
  const envelopes = mgrBag.getItemAmount(ENVELOPE);
  await play.tap('buttonCheck');
  await play.tap('vGotItemDialog/buttonSure');
  // Three check-ins in all: by the button, directly after it, and again six seconds later. The
  // first may still be waiting for its answer at the second, so both the pending and the finished
  // state have to refuse another envelope.
  mgrPostbox.checkIn();
  await play.live({ seconds: 6 });
  mgrPostbox.checkIn();
  await play.live({ seconds: 1 });
  expect([mgrBag.getItemAmount(ENVELOPE) - envelopes, mgrPostbox.isChecked()]).toEqual([1, true]);

  // The others see a wish only after it was confirmed.
  await play.tap('vPostboxHelpEachOtherItem/buttonHelpMe');
  expect(play.tips.at(-1)).toBe('请先选择心愿物品!');
  await play.tap('vPostboxHelpEachOtherItem/buttonWish');
  await play.tap('vPostboxHelpWishDialog/buttonSend');
  expect(play.tips.at(-1)).toBe('请先选择心愿物品!');
  await play.tap('vPostboxSendItem/buttonItem');
  await play.tap('vPostboxSendItemItem/buttonItem');
  await play.tap('vPostboxSendItemDialog/buttonOk');
  await play.tap('vPostboxSendItemDialog/buttonOkAll');
  await play.live({ seconds: 1 });
  await play.tap('vPostboxHelpWishDialog/buttonSend');
  await play.live({ seconds: 1 });
  // Choosing an item and sending the wish dialog changes nothing in the member's entry yet. The
  // tap on `buttonHelpMe` below writes it.
  expect(wishOf(mgrPostbox.myGuildMemberInfo!)).toEqual([]);
  await play.tap('vPostboxHelpEachOtherItem/buttonHelpMe');
  await play.live({ seconds: 1 });
  const [wish] = wishOf(mgrPostbox.myGuildMemberInfo!);
  expect([wish?.[1], play.tips.at(-1)]).toEqual([1, '修改心愿成功!']);
  play.closeAll();

  // Each round is one day later and brings one letter with the wished item and one applicant.
  // After day 3 there are three such letters and 1 + 3 = 4 members, which fills the group.
  for (let day = 1; day <= 3; day++) {
    play.machine.setDate(noon + day * DAY_MS);
    mgrPostbox.doGetPost();
    await play.live({ seconds: 3 });
    const letters = Object.values(mgrPostbox.record.allPostInfos).filter(({ base }) => base.titleId === 201);
    // All letters so far are compared, not just the latest, so a day with two letters or none
    // fails here.
    expect(letters.map(({ base }) => base.items)).toEqual(Array.from({ length: day }, () => [wish]));
    const [applicant] = mgrPostbox.getAllApplicantInfoIdsBySort();
    expect(mgrPostbox.getAllApplicantInfos()[applicant!]?.state).toBe(0);
    play.closeAll();
    await play.open('vPostboxHelpMsgTipDialog');
    await play.tap('vPostBoxHelpMsgTipItem/buttonRecept');
    // Accepting takes a letter, a write to the board and a new reading of the members, hence two
    // seconds.
    await ask(play, 2);
    expect(play.texts()).toContain('已经搬进来了');
    play.closeAll();
    expect(mgrPostbox.getMyGuildMemberInfos().length).toBe(1 + day);
  }
  // The members are people of the town, each with a window, something to say and a wish.
  const others = mgrPostbox.getMyGuildMemberInfos().filter(({ postId }) => postId !== own);
  expect(others.every(({ postId }) => people.some((person) => person.postId === postId))).toBe(true);
  // Sets drop duplicates, so a size of 3 means that no two of the three neighbours share a place
  // or a message.
  expect([new Set(others.map(({ uid }) => uid)).size, new Set(others.map(({ messageId }) => messageId)).size]).toEqual([3, 3]);
  expect(others.filter((other) => wishOf(other).length === 0)).toEqual([]);
  expect(analysisScore(mgrPostbox.myGuildInfo!.score).maxMemberNum).toBe(4);
}, 120_000);

/**
 * The score carries a time in seconds, multiplied by 10,000, with 204 in the four digits below it.
 * `alive` is thus an entry dated at the start of the test, and `free` is the same entry without
 * score and owner.
 */
const alive = { uid: '10000', score: String(Math.ceil(noon / 1000) * 10_000 + 204), postId: '1_900', lastOnlinetime: '1', equipIds: '[]' };
const free = { ...alive, score: '0', postId: '' };
it('the player gets the cost of a group back once if founding fails', async () => {
  const { play, mgrPostbox, mgrBag, has } = await begin();
  const { mgrSdk } = play.game;
  mgrBag.addItemAmount(VOUCHER, 1, '');
  play.gold = 600;
  const says = (cmd: string, data: object | null) => (rankId: string, _what: unknown, userData?: string) => {
    // Answers twice, as over a bad line.
    if (data) for (let i = 0; i < 2; i++) answer(play, cmd, { rankId, userData, ...data });
  };
  // `last` answers the search for a place, and `claimed` answers the reading that follows a claim.
  // Where the search already fails, `claimed` is null because no claim should be made. In the
  // fourth case the place looks free at first but is found to belong to somebody else.
  const cases: [why: string, last: object | null, claimed: object | null][] = [
    ['the board can not be read', { code: 0 }, null],
    ['there is no last place', { code: 1, userInfoList: {} }, null],
    ['somebody lives there', { code: 1, userInfoList: { 10000: alive } }, null],
    ['somebody else was quicker', { code: 1, userInfoList: { 10000: free } }, { code: 1, userInfo: alive }],
    ['the claim can not be read back', { code: 1, userInfoList: { 10000: free } }, { code: 0, userInfo: {} }],
    ['nobody ever answers', null, null],
  ];
  // All cases run in one game with the same voucher and gold, so each refund pays for the next
  // attempt. A refund given twice would show as two vouchers.
  for (const [why, last, claimed] of cases) {
    mgrSdk.getUserInfoListByRankId = says(CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST_RESULT, last);
    mgrSdk.getUserInfoByIdInRank = says(CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_RESULT, claimed);
    expect([why, mgrPostbox.tryCreateGuild()]).toEqual([why, true]);
    // The result comes within the ten seconds for which the scaffolding is shown.
    await play.live({ seconds: last ? 8 : 15 });
    expect({ why, held: has(), waiting: mgrPostbox.isInCreateWait(), groupId: mgrPostbox.record.myGuildId }).toEqual({
      why,
      held: [1, 600],
      waiting: false,
      groupId: '',
    });
  }
}, 60_000);

it('a player whose game ends while a group is founded has either the group or its cost', async () => {
  const { play, mgrPostbox, mgrBag } = await begin();
  mgrBag.addItemAmount(VOUCHER, 1, '');
  play.gold = 600;
  // Saves the voucher and gold before founding begins. Otherwise the earliest snapshots would hold
  // a game that never had them.
  play.game.mgrRecord.forceRecord();
  // Snapshots of the storage, keyed by their text without entries whose key contains `Time`.
  // Moments that differ just in such entries fall together, which keeps the number of restarts
  // small.
  const moments = new Map<string, Map<string, string>>();
  mgrPostbox.tryCreateGuild();
  // Steps of 0.1 seconds cover the first 6 seconds of founding.
  for (let i = 0; i < 60; i++) {
    const texts = new Map(play.storage);
    moments.set(JSON.stringify([...texts].filter(([key]) => !key.includes('Time'))), texts);
    await play.step(0.1);
  }
  for (const texts of moments.values()) {
    // Each snapshot gets its own storage, so what one restarted game saves can't reach the next.
    const storage = new MemoryStorage();
    for (const [key, value] of texts) storage.texts.set(key, value);
    const again = await begin({ storage });
    await again.play.live({ seconds: 12 });
    // The expected holdings follow from whether the group exists: [0, 100] with it, [1, 600]
    // without. Losing both or keeping both fails.
    expect([again.mgrPostbox.isInCreateWait(), again.mgrPostbox.isGuildPresident() ? [0, 100] : [1, 600]]).toEqual([false, again.has()]);
  }
}, 120_000);

it('an applicant is accepted, helps a member, is thanked, and finds the group again after a restart', async () => {
  const { play, mgrPostbox, mgrBag, own } = await begin();
  await play.open('vPostboxHelpTryJoinDialog');
  await play.tap('buttonFindGroup');
  await play.live({ seconds: 1 });
  expect(await play.faults()).toEqual([]);
  await play.tap('buttonJoin2');
  await ask(play);
  expect([play.tips.at(-1), play.shows('vPostboxHelpTryJoinDialog')]).toEqual(['请求成功', false]);
  await play.open('vPostboxHelpTryJoinDialog');
  await play.tap('buttonCreateGroup');
  // An open application blocks founding, since the player could otherwise end up in two groups.
  expect(play.tips.at(-1)).toBe('已经申请了互助组,暂时不能进行创建操作了哦!');
  play.closeAll();
  await play.until('he is let in', () => mgrPostbox.myGuildMemberInfos.length > 0, 90);
  // Being let in also clears the group that was applied to, which is what blocked founding above.
  expect([mgrPostbox.isGuildPresident(), mgrPostbox.getMyAppliedGuildId()]).toEqual([false, '']);

  mgrPostbox.tryOpenHelpEachOther();
  await play.live({ seconds: 2 });
  expect(await play.faults()).toEqual([]);
  // The wishes are noted before the help, because a fulfilled wish is emptied on the board and
  // couldn't be compared afterwards.
  const wishes = new Map(mgrPostbox.getMyGuildMemberInfos().map((member) => [member.postId, wishOf(member)]));
  mgrBag.addItemAmount(ENVELOPE, 1, '');
  await play.tap('vPostboxHelpEachOtherItem/buttonHelpOther');
  await ask(play, 2);
  await play.tap('vPostboxHelpRewardDialog/buttonSure');
  await play.live({ seconds: 2 });
  // The helped neighbour is recognised by the wish that is now empty. `more` has to be empty, or
  // one envelope would have fulfilled several wishes.
  const [neighbour, ...more] = mgrPostbox.getMyGuildMemberInfos().filter((member) => member.postId !== own && wishOf(member).length === 0);
  expect(more).toEqual([]);
  // `Object.fromEntries` turns the pairs into the form of the daily list: [[5, 2]] becomes { 5: 2
  // }.
  expect(mgrPostbox.getTodaySendItems()).toEqual(Object.fromEntries(wishes.get(neighbour!.postId)!));
  // Counts in a member's entry are text, unlike the number in the player's own record.
  expect([mgrPostbox.record.todaySendNum, mgrPostbox.myGuildMemberInfo!.helpCount]).toEqual([1, '1']);
  // Each video that the player watches counts for the group.
  mgrPostbox.onMsgAdvSuc({ adEventId: 'video_any', userData: {} });
  await play.live({ seconds: 1 });
  expect(mgrPostbox.myGuildMemberInfo!.advCount).toBe('1');
  // Writes the game to storage now, because the second game below starts from it.
  play.game.mgrRecord.forceRecord();

  const later = await begin({ storage: play.machine.storage, now: noon + DAY_MS });
  expect([later.mgrPostbox.myGuildMemberInfo?.helpCount, later.mgrPostbox.getMyGuildInfo()?.postId]).toEqual([
    '1',
    later.mgrPostbox.getMyPresidentPostId(),
  ]);
  // The board could not be reached at first, and is asked again.
  Guild.myGuildInfo = Guild.myGuildMemberInfo = null;
  // Both entries were just set to null, so whatever is found after 70 seconds has been read from
  // the board again.
  await later.play.live({ seconds: 70 });
  expect([later.mgrPostbox.myGuildMemberInfo?.helpCount, later.mgrPostbox.getMyGuildInfo() !== null]).toEqual(['1', true]);
  later.mgrPostbox.doGetPost();
  await later.play.live({ seconds: 3 });
  const thanks = Object.values(later.mgrPostbox.record.allPostInfos).filter(({ base }) => base.sendUserId === neighbour!.postId && base.type2 === 2);
  // The thanks depend on the sender: the content id is worked out from the neighbour's position in
  // `people`.
  expect(thanks.map(({ base }) => base.contentId)).toEqual([
    letterOf(
      people.findIndex(({ postId }) => postId === neighbour!.postId),
      IN_GROUP.thanks,
    ),
  ]);
  later.mgrPostbox.exitGuild();
  await later.play.live({ seconds: 1 });
  expect({ tips: later.play.tips.at(-1), groupId: later.mgrPostbox.record.myGuildId, group: later.mgrPostbox.getMyGuildInfo() }).toEqual({
    tips: '退出互助组成功!',
    groupId: '',
    group: null,
  });
}, 120_000);

it("faulty entries of other members break no screen and ask for nothing that can't be sent", async () => {
  const game = await begin();
  await found(game);
  const { play, mgrPostbox } = game;
  const { mgrSdk } = play.game;
  const first = Number(mgrPostbox.calcGuildRankId());
  // Starts from a usable entry, so each line below spoils just the fields it names. The entries go
  // to the members' board in the places directly after the president's.
  const write = (place: number, entry: object) =>
    mgrSdk.reportUserInfoInRank('9', { uid: String(first + place), score: '1', postId: `1_90${place}`, equipIds: '', messageId: '', ...entry });
  // A negative amount, cut-off JSON and counts that are negative or huge. `__proto__` as a message
  // id would find something on a plain object even though no such message exists.
  write(1, { wishList: '[[1,-5]]', equipIds: '[[2', messageId: '__proto__', advCount: '-9', helpCount: '1e99' });
  // The same item wished twice, an object where a list belongs, and a message id and count that
  // lead nowhere.
  write(2, { wishList: '[[1,3],[1,3]]', equipIds: '{"a":1}', messageId: '99999', advCount: 'x' });
  write(3, { wishList: '<color=#ff0000>', postId: '<img>', advCount: null, helpCount: {} });
  mgrPostbox.tryOpenHelpEachOther();
  await play.live({ seconds: 2 });
  // Faulty members still take up their places: the president and the three entries make four.
  expect(play.texts()).toContain('(4/4)');
  expect(mgrPostbox.getMyGuildMemberInfos().map((member) => mgrPostbox.tryFillWish(member))).toEqual([false, false, false, false]);
  // Counts that can't be used add 0, so one bad entry doesn't spoil the total for the group.
  expect([mgrPostbox.getAllMemberAdvCount(), mgrPostbox.getAllMemberHelpCount()]).toEqual([0, 0]);
  play.closeAll();
  // Returns how many applications are held after the letter, so a rejected one leaves the number
  // as it was.
  const knocked = (content: string) => {
    mgrPostbox.doAddApplicant({ content });
    return Object.keys(mgrPostbox.getAllApplicantInfos()).length;
  };
  const letter = { applicantPostId: '1_950', applyTime: noon + 99 * DAY_MS, guildId: '10000', equipIds: [] };
  // In order: cut-off JSON, null, an object without fields, an invalid `postId`, and a proper
  // letter twice. The repeated letter replaces the first, so the count stays 1.
  expect(
    ['{', 'null', '{}', JSON.stringify({ ...letter, applicantPostId: '<b>' }), JSON.stringify(letter), JSON.stringify(letter)].map(knocked),
  ).toEqual([0, 0, 0, 0, 1, 1]);
  // An application from the future expires as well.
  play.machine.pass(DAY_MS + 60_000);
  // The application was dated 99 days ahead but stored with the current time. One day and a minute
  // later it is over the limit of a day.
  expect(mgrPostbox.getAllApplicantInfoIdsBySort()).toEqual([]);
}, 60_000);

it('a wish, a message and a check-in at the same moment are all kept', async () => {
  const game = await begin();
  await found(game);
  const { play, mgrPostbox } = game;
  await play.live({ seconds: 2 });
  // No time passes between these calls, so all of them start before the board has answered the
  // first. Writing back an older copy of the entry would lose a field, or leave `advCount` at 1.
  mgrPostbox.sureMyWish([[1, 2]]);
  mgrPostbox.changeMyMessage(3);
  mgrPostbox.checkIn();
  for (const _ of [1, 2]) mgrPostbox.addAdvCount(1);
  await play.live({ seconds: 2 });
  // Asks for the entry again before comparing, so the values don't rest on the local copy alone.
  mgrPostbox.tryGetMyMemberInfo();
  await play.live({ seconds: 2 });
  const { wishList, messageId, advCount } = mgrPostbox.myGuildMemberInfo!;
  expect({ wishList, messageId, advCount, checked: mgrPostbox.isChecked() }).toEqual({
    wishList: '[[1,2]]',
    messageId: '3',
    advCount: '2',
    checked: true,
  });
});

it("two accepted applicants get a place each, and one whose place wasn't written can be accepted again", async () => {
  const game = await begin();
  await found(game);
  const { play, mgrPostbox } = game;
  const { mgrSdk } = play.game;
  const knock = (applicantPostId: string) => {
    mgrPostbox.doAddApplicant({ content: JSON.stringify({ applicantPostId, applyTime: noon, guildId: '10000', equipIds: [] }) });
    // Integer keys are listed in ascending order, so the last value is the application with the
    // highest uid.
    return Object.values(mgrPostbox.getAllApplicantInfos()).at(-1)!;
  };
  const [one, two, three] = ['1_133', '1_134', '1_135'].map(knock) as [Applicant, Applicant, Applicant];
  const write = mgrSdk.updateRankUserData;
  // Reports a failed write without writing anything. The same `userData` has to come back, because
  // `Applicants` takes just the answers marked `bAddMember`.
  mgrSdk.updateRankUserData = (rankId, _uids, _infos, userData) =>
    answer(play, CMD.CMD_RANKLIST_UPDATE_USER_DATA_RESULT, { rankId, code: 0, userData });
  mgrPostbox.agreeApplication(one);
  await play.live({ seconds: 1 });
  // The applicant was accepted when the letter went out, and returned to LOOK when the write
  // failed. The single member is the president.
  expect([one.state, mgrPostbox.getMyGuildMemberInfos().length]).toEqual([STATE.LOOK, 1]);
  mgrSdk.updateRankUserData = write;
  for (const applicant of [one, two, three]) {
    // `done` runs while the place is still being written. Accepting `three` at that moment must be
    // turned down, or both would be given the same free place. In the last round `three` is
    // already accepted and the inner call does nothing.
    mgrPostbox.agreeApplication(applicant, () => mgrPostbox.agreeApplication(three));
    await play.live({ seconds: 2 });
  }
  const members = mgrPostbox.getMyGuildMemberInfos();
  // The president and three applicants fill the group, with no place or player counted twice.
  expect({
    members: members.length,
    uids: new Set(members.map(({ uid }) => uid)).size,
    postIds: new Set(members.map(({ postId }) => postId)).size,
  }).toEqual({ members: 4, uids: 4, postIds: 4 });
  // A full group accepts nobody, and refuses one applicant at a time.
  const [four, five] = ['1_136', '1_137'].map(knock) as [Applicant, Applicant];
  mgrPostbox.agreeApplication(four);
  expect(play.tips.at(-1)).toBe('当前互助组已满员,无法再添加新的成员了!');
  mgrPostbox.tryChangeGuildScore();
  await play.live({ seconds: 2 });
  // `four` stayed open when the full group turned down the acceptance, so it is refused first and
  // `five` waits for a later call.
  expect([four.state, five.state]).toEqual([STATE.REFUSE, STATE.NONE]);
  // When the president leaves, the group ends too.
  mgrPostbox.exitGuild();
  await play.live({ seconds: 2 });
  const boards = JSON.parse(play.storage.get('ZVModuleDavirIvuv.ranks') ?? '{}') as Record<string, { entries: Record<string, { postId: string }> }>;
  // Looks into the stored board itself, since the player's own view of the group is gone after
  // leaving. These are the four places of group 10000, and none may keep an owner.
  const places = ['79993', '79994', '79995', '79996'].map((uid) => boards['9']?.entries[uid]);
  expect(places.map((place) => place?.postId)).toEqual(['', '', '', '']);
}, 60_000);

it("an application that arrives in the sister's life waits for the son's", async () => {
  const { play, own } = await begin({ slot: 2 });
  // Puts a day into slot 1, so that the son's life exists beside the one being played in slot 2.
  play.game.mgrRecord.setRoleData(1, 'day', 3);
  play.game.mgrPostbox._debugApplyGuild('10000');
  await play.live({ seconds: 1 });
  play.game.mgrPostbox.doGetPost();
  await play.live({ seconds: 2 });
  expect(Object.keys(play.game.mgrPostbox.getAllApplicantInfos())).toEqual([]);
  // The letter waits among the `tempPosts` of slot 1, unread by the sister's game, until that life
  // is played.
  const his = play.game.mgrRecord.getRoleData<{ tempPosts: { content: string }[] }>(1, 'mgrPostbox_1');
  expect(his?.tempPosts.map(({ content }) => JSON.parse(content).applicantPostId)).toEqual([own]);
});

it("in the son's life only, the first answer is followed by a letter about the help groups", async () => {
  for (const [slot, letters] of [
    [1, 1],
    [2, 0],
  ] as const) {
    const { play, mgrPostbox, own } = await begin({ slot });
    const named = () => Object.values(mgrPostbox.record.allPostInfos).filter(({ base }) => base.contentId === 217).length;
    // Nothing may be there beforehand, or the count at the end wouldn't prove that the answer
    // brought the letter.
    expect(named()).toBe(0);
    const answered = { type1: 1, type2: 2, sendUserId: '1_104', receiveUserId: own, titleId: 1, contentId: 5, equipIds: [], items: [] };
    mgrPostbox.doAddPostBase({ ...answered, senderUuid: 'town_4', roleId: slot }, true);
    await play.live({ seconds: 3 });
    expect(named()).toBe(letters);
  }
});
