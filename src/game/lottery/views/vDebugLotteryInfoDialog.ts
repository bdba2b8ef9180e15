/*
 * Shows how often each lottery result came up and lets a tester fix the next one. The context
 * carries the first statistics, and its `lotteryType` decides which pair of labels is visible and
 * which simulation the buttons for larger runs repeat. Buttons for a result only store it in a
 * field; `update` turns the fields into text, and `open` hands them to the lottery manager before
 * it opens a ticket.
 */
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import type { Counts, simulate1, simulate2 } from '../statistics';
import type prefab from './vDebugLotteryInfoDialog.prefab';

/**
 * `lotteryType` tells the two results apart, so a check of it also narrows the type of the
 * statistics.
 */
type Context = ({ lotteryType: 1 } & ReturnType<typeof simulate1>) | ({ lotteryType: 2 } & ReturnType<typeof simulate2>);
/**
 * The multipliers aren't consecutive, so a button gives a position here: `buttonWinBs4` means 5.
 */
const TIMES = [1, 2, 3, 5, 10] as const;
/**
 * Sorts by number, as plain text order would put 10 before 2.
 */
const lines = (counts: Counts, line: (what: string, count: number) => string): string =>
  Object.keys(counts)
    .sort((a, b) => Number(a) - Number(b))
    .map((what) => line(what, counts[what]!))
    .join('');

/** For testers: statistics of the draws, and the choice of the next result. */
export class vDebugLotteryInfoDialog extends dialog<typeof prefab, Context>() {
  /**
   * Stays 0 until a pattern is chosen; the buttons give 1 to 8.
   */
  winPatternId = 0;
  winNum = 1;
  magnification = 1;
  winCount = 1;
  bShowNum3 = false;
  bMaxReward = false;

  /**
   * The nodes exist only from here on, so labels are filled and buttons connected now. Each key of
   * `choices` must name a button of the prefab, otherwise the lookup gives undefined and
   * registering throws.
   */
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeLottery1.active = this.context.lotteryType === 1;
    this.nodeLottery2.active = this.context.lotteryType === 2;
    if (this.context.lotteryType === 1) this.tellCells(this.context);
    else if (this.context.lotteryType === 2) this.tellCards(this.context);
    for (const [name, choose] of Object.entries(this.choices())) (Reflect.get(this, name) as ScleableButton).registerOnTouchCallback(() => choose());
  }
  private tellCells({ winPatternIdShowInfo, magnificationShowInfo, bonusInfo }: ReturnType<typeof simulate1>): void {
    const patterns = Object.entries(winPatternIdShowInfo)
      .map(
        ([id, { count, winCountInfo }]) =>
          `图案${id}作为中奖图案的次数${count}次:\n${lines(winCountInfo, (cells, times) => `\t\t其中${cells}个中奖图案的出现次数为${times}次\n`)}`,
      )
      .join('');
    this.label1Desc.string = `查看一万次彩票相关信息:\n图案次数统计:\n${patterns}倍率次数统计:\n${lines(magnificationShowInfo, (times, count) => `\t\t倍率${times}出现${count}次:\n`)}`;
    this.label2Desc.string = `奖金次数统计:\n${lines(bonusInfo, (bonus, count) => `\t\t奖金${bonus}出现${count}次:\n`)}`;
  }
  /**
   * Tickets with and without a star are listed apart, each by the amount really paid.
   */
  private tellCards({ showNum3Info, notShowNum3Info }: ReturnType<typeof simulate2>): void {
    const line = (amount: string, count: number): string => `\t\t奖金${amount}出现${count}次\n`;
    this.label3Desc.string = `查看一万次彩票2.0相关信息:\n出现星星奖金次数统计:\n${lines(showNum3Info, line)}`;
    this.label4Desc.string = `未出现星星奖金次数统计:\n${lines(notShowNum3Info, line)}`;
  }

  override update(): void {
    // Updates can come before the labels are loaded.
    if (!this.isResourceLoaded()) return;
    this.labelDesc.string = `已选择中奖图案为图案${this.winPatternId}\n,已选择中奖图案出现的数量${this.winNum}\n,已选择中奖倍数${this.magnification}\n`;
    this.labelDesc2.string = `已选择中奖局数:${this.winCount}\n星星:${this.bShowNum3 ? '出现' : '不出现'}\n是否开启最大奖金:${this.bMaxReward ? '开启' : '未开启'}`;
  }

  /**
   * Maps button names to actions. The functions run at a touch, so they read the fields as they
   * are then.
   */
  private choices(): Record<string, () => void> {
    // Builds one entry per numbered button and passes its number, counted from 1.
    const each = (named: string, count: number, choose: (n: number) => void): Record<string, () => void> =>
      Object.fromEntries(Array.from({ length: count }, (_, i) => [`${named}${i + 1}`, () => choose(i + 1)]));
    const { mgrLottery } = game;
    const points = (amount: number) => () => mgrLottery.addLottery2Score(amount);
    return {
      ...each('buttonPattern', 8, (n) => (this.winPatternId = n)),
      ...each('buttonWinNum', 8, (n) => (this.winNum = n)),
      ...each('buttonWinBs', TIMES.length, (n) => (this.magnification = TIMES[n - 1]!)),
      ...each('buttonLottery2WinNum', 10, (n) => (this.winCount = n)),
      buttonShowNum3: () => (this.bShowNum3 = true),
      buttonNotShowNum3: () => (this.bShowNum3 = false),
      // Switches on and off with one button, while the star has a button for each state.
      buttonMax: () => (this.bMaxReward = !this.bMaxReward),
      buttonOpen: () => this.open('vLotteryDialog'),
      buttonOpen2: () => this.open('vLottery2Dialog'),
      // Switches the debug flag off, so the ticket is drawn normally although the chosen values
      // are handed over too.
      buttonOpen2Normal: () => this.open('vLottery2Dialog', false),
      buttonAddScore: () => mgrLottery.addLottery2Score(),
      buttonLog100000: () => this.count(100_000),
      buttonLog1000000: () => this.count(1_000_000),
      ...Object.fromEntries([1, 10, 20, 50, 100, 88_888].map((amount) => [`button${amount}`, points(amount)])),
      buttonClose2: () => this.closeDialog(),
    };
  }
  private open(view: ViewName, bChosen = true): void {
    const { winPatternId, winNum, magnification, winCount, bShowNum3, bMaxReward } = this;
    // Has to happen before the dialog opens, since the draw reads these values. They stay in the
    // manager afterwards, until the next call of `open` replaces them.
    Object.assign(game.mgrLottery, {
      bDebug: bChosen,
      tempLotteryInfo: { winPatternId, winNum, magnification },
      tempLottery2Info: { winCount, bShowNum3, bMaxReward },
    });
    game.mgrDirector.openDialog(view);
  }
  /**
   * Runs the whole simulation before it returns, so the game stands still meanwhile, noticeably so
   * for a million tickets. The new tables replace the text of the labels; the context keeps the
   * first ones.
   */
  private count(times: number): void {
    if (this.context.lotteryType === 1) this.tellCells(game.mgrLottery._debugTryStartAnyTimes(times));
    else this.tellCards(game.mgrLottery._debugTryStartLottery2AnyTimes(times));
  }
}
