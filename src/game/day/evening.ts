import { afterCall, goodNightAfter, goodNightOf, lastWords } from '#content/goods/goodNight';
import { cfg } from '@/cfg';
import type { SpeakerLook } from '@/kit/SpeakingPortrait';
import { isSistersLife, isSonsLife } from '@/world/role/whoseLife';
import { live_type, parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { PromptContext } from '@/zvframework/mgrTip';
import { Timer } from '@/zvframework/Timer';
import { countWhole, formatHeld, formatNumToStr } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { answer } from './answer';
import type { Curtain } from './Curtain';
import { calledIn } from './calledIn';
import { tellDeeds } from './deeds';
import { mainLine } from './mainLine';

/** The story of the sister's first night, if she has booked a bed or if she has none. */
const FIRST_NIGHT = { booked: 30_000_230, penniless: 30_000_220 } as const;
const MOTHER = '妈妈';
const MAX_JOBS = 3;
const isFlooded = (): boolean => game.mgrCataclysm2.isAterCataclysm();
const open = (view: ViewName, context: object) => game.mgrDirector.openDialog(view, context, true);

/** Bills of the evening, each on a screen that calls `fOnFinished`. A feature with another bill adds a row. */
const settlements: readonly { view: ViewName; isDue(): boolean; settled?(): void }[] = [
  { view: 'vFarmWorkerPaySettleDialog', isDue: () => game.mgrFarmWorker.getTotalWages() > 0 },
  {
    view: 'vPhoneBillDialog',
    isDue: () =>
      isSonsLife() &&
      !isFlooded() &&
      game.mgrHouseBuy.getParentsPhase() === parents_phase.rent_house &&
      game.mgrHouseBuy.getLastFinishBillDay() !== game.mgrGameTimer.getCurDayIndex(),
    settled: () => game.mgrHouseBuy.finishBill(),
  },
];

/** Scenes after the flood in which the player remembers one of two women. At most one scene is shown a night. */
const memories = [
  { isDue: () => game.mgrCataclysm3.isCanEnterGuyuyanMemory(), blackId: 12, view: 'vLoveMemoryGuyuyan1Dialog' },
  { isDue: () => game.mgrCataclysm3.isCanEnterQiyueMemory(), blackId: 13, view: 'vLoveMemoryQiyue1Dialog' },
] as const;
async function remember(): Promise<void> {
  const memory = memories.find(({ isDue }) => isDue());
  if (!memory) return;
  await answer((done) => open('vBlackDescDialog', { blackId: memory.blackId, fOnDialogClose: () => done() }));
  await answer((done) => open(memory.view, { fOnFinished: () => done() }));
}

/** Waits until all dialogs are closed, such as a warning after a bill. */
const allRead = () =>
  answer((done) => {
    const look = (timer: Timer) => {
      if (DialogBase.hasDialogExists()) return;
      timer.stop();
      done();
    };
    Timer.callLoop(0.1, look, true);
  });

/** Plays the evening account: first the bills, then the evening part of the main line, and last the dialog that sums up the day. */
export async function triggerMainLineTask(): Promise<void> {
  game.mgrPlot.takeWanted();
  await allRead();
  for (const { view, isDue, settled } of settlements) {
    if (!isDue()) continue;
    const finish = (done: () => void) => () => {
      settled?.();
      done();
    };
    await answer((done) => open(view, { fOnFinished: finish(done) }));
    await allRead();
  }
  const before = game.mgrPlayerState.readings();
  await mainLine.receiveInTheEvening();
  // Tells the story of an earlier payment if the player closed the game before it was told.
  const { untold } = game.mgrTask;
  if (untold) await answer((done) => void game.mgrStory.playStory(untold, null, null, () => done()));
  game.mgrTask.untold = 0;
  await sayGoodNight(before);
}

/** Returns lines about the next debts, or about the player's own savings goal. After a payment tonight only the next debt is named, briefly. */
function tellAhead(bPaid: boolean): string[] {
  const { mgrTask } = game;
  const [next] = mgrTask.getDebts();
  if (bPaid && next) return [`下一笔${Number.isFinite(next.day) ? `第${next.day}天` : ''}${next.amount}块，明天再想`];
  const verdict = mgrTask.tellVerdict() || mgrTask.tellNextAim();
  return verdict ? [verdict] : [mgrTask.tellTonight() || mgrTask.tellNextDebt(), mgrTask.tellPace() || mgrTask.tellDream()];
}
/** Returns what each job has paid today, the most first: "其中带队搬砖挣了844块，外卖骑手328块". If there was no other income, only its name: "挣钱的是搬砖". */
function tellWork(): string {
  const day = game.mgrGameTimer.getCurDayIndex();
  const [best, ...others] = game.mgrHouseBuy
    .sourcesOf([day])
    .filter(({ bWork }) => bWork)
    .slice(0, MAX_JOBS);
  if (!best) return '';
  if (best.sum >= game.mgrHouseBuy.moneyOf(day).earned) return `挣钱的是${best.name}`;
  return [`其中${best.name}挣了${formatNumToStr(best.sum)}块`, ...others.map(({ name, sum }) => `${name}${formatNumToStr(sum)}块`)].join('，');
}
/** Returns the money part of the account: income and expenses of the day, the purse, and what comes next. */
function tellAccount(): string {
  const { mgrGameTimer, mgrHouseBuy, mgrPlayerState, mgrTask } = game;
  const { bPaid = false, amount = 0 } = calledIn(mgrGameTimer.getCurDayIndex()) ?? {};
  const { gold } = game.mgrBag;
  const held = countWhole(gold);
  const money = mgrHouseBuy.tellToday(bPaid ? amount : 0);
  const isFree = bPaid && gold >= 1 && !mgrTask.lacksSoon() && !mgrTask.tellSpoiled({ price: gold });
  const day = `${money && `今天${money}，`}口袋里${held < 0 ? '倒欠' : '有'}${formatHeld(Math.abs(held))}块${isFree ? '，随你花' : ''}。`;
  const cure = mgrPlayerState.getCureToday();
  const work = tellWork();
  const parts = [work, cure && `${work ? '' : '其中'}看病花了${cure}块`].filter(Boolean).join('，');
  return [day, parts && `${parts}。`, ...tellAhead(bPaid)].filter(Boolean).join('\n');
}
/** Whether the player can write to the mother tonight: in the son's life, with a bed, until the parents come to town. */
const doesMotherWait = (): boolean => isSonsLife() && game.mgrHouseBuy.getParentsPhase() === parents_phase.none && game.mgrNight.hasBed();

/**
 * Returns a line about rewards that the player hasn't taken: those of the main story are delivered in the morning, and the others can still be taken
 * tomorrow.
 */
function tellLeft(): string {
  const { mgrPlot } = game;
  const left = mgrPlot.getAllNeedShowTaskIds().flatMap(({ curTaskId }) => (mgrPlot.isToClaim(curTaskId) ? curTaskId : []));
  const tell = (taskIds: readonly number[], when: string) => {
    const title = cfg.get_plot_main_task_db(taskIds[0] ?? 0)?.title;
    return title ? `“${title}”${taskIds.length > 1 ? `等${taskIds.length}件事` : ''}的奖励，${when}。` : '';
  };
  return (
    tell(left.filter(mgrPlot.isLine), '明早送到') +
    tell(
      left.filter((taskId) => !mgrPlot.isLine(taskId)),
      '明天还能领',
    )
  );
}

/**
 * Returns the person who says good night above the evening account: the little brother, or the landlady if the player sleeps in her hotel. Undefined
 * if there is none.
 */
function lastWord(): SpeakerLook | undefined {
  const { mgrGameTimer, mgrNight } = game;
  const bGuest = mgrNight.bedsLeft().some(({ type }) => type === live_type.hotel);
  const who = game.mgrBrother.isWithHer() ? 'NPCBrother' : bGuest ? 'NPCHotel' : undefined;
  if (!who) return undefined;
  const day = mgrGameTimer.getCurDayIndex();
  const words = lastWords[who];
  const call = who === 'NPCBrother' ? calledIn(day) : undefined;
  return { who, says: call ? afterCall[call.bPaid ? 'paid' : 'waits'].late : words[(day - 1) % words.length]!, face: 'smile' };
}

/** Returns how tonight's phone call about a debt has changed mood, fullness and health, such as "还清了，心态+15。" */
function tellCallSince(before: readonly number[]): string {
  const changes = game.mgrPlayerState.tellSince(before).join('，');
  return changes && `${calledIn(game.mgrGameTimer.getCurDayIndex())?.bPaid ? '还清了' : '接完电话'}，${changes}。`;
}

/** Shows the dialog that sums up the day. `before`: mood, fullness and health before tonight's phone call about a debt. */
async function sayGoodNight(before: readonly number[]): Promise<void> {
  const { bOffToBed, untilNight } = game.mgrDay;
  // Updates the purse on the screen now, so that it agrees with the missing sums in the dialog.
  game.mgrHud.commitStates();
  const [title, says] = bOffToBed ? ['晚安', ''] : ['提示', game.mgrNight.tellBedtime()];
  const ahead = [game.mgrNight.tellLastNight(), tellLeft(), game.mgrTask.tellTomorrow()].filter(Boolean).join('\n');
  const day = game.mgrGameTimer.getCurDayIndex();
  const body = `${bOffToBed ? untilNight : ''}${tellCallSince(before)}`;
  const content = [says, tellDeeds(), tellAccount(), body, ahead].filter(Boolean).join('\n\n');
  const keeper = lastWord();
  const bWrites = await answer<boolean>((done) => {
    const answers: [string, () => void][] = [['确定', () => done()]];
    if (doesMotherWait()) answers.push(['跟妈说一声', () => done(true)]);
    const [btnTexts, callbacks] = [answers.map(([label]) => label), answers.map(([, callback]) => callback)];
    game.mgrDirector.openDialog('vPromptDialog', { title, content, btnTexts, callbacks, ...(keeper && { keeper }) } satisfies PromptContext);
  });
  if (!bWrites) return;
  const { mgrPlot, mgrNight, mgrStory } = game;
  const call = calledIn(day);
  const isDone = (id: number) => mgrPlot.doneToday().includes(id) || mgrPlot.isToClaim(id);
  const chatId = call?.who === MOTHER ? goodNightAfter(call) : goodNightOf(day, isDone);
  // The chat opens later, when the player is in bed.
  mgrNight.lastWord = () => answer((done) => mgrStory.playChat(chatId, () => done()));
}

/** Plays the night behind the curtain. Returns the id of the chat that wakes the player, or 0. */
export async function spendNight(curtain: Curtain): Promise<number> {
  if (isSistersLife() && game.mgrGameTimer.getCurDayIndex() === 1 && !game.mgrGameTimer.isInChallenge()) {
    const story = game.mgrNight.hasBed() ? FIRST_NIGHT.booked : FIRST_NIGHT.penniless;
    const leave = curtain.paint('corridor');
    await answer((done) => game.mgrStory.playStory(story, '', null, () => done()));
    await answer((done) => game.mgrBrother.askForSupper(done));
    leave();
  }
  const chatId = await answer<number | string>((done) => game.mgrNight.openNight(done));
  if (isFlooded()) await remember();
  return Number(chatId) || 0;
}
