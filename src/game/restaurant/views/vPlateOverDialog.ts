import { cfg } from '@/cfg';
import { tellHour } from '@/world/work/tellHour';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { Turns } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { raiseOf } from '../broughtBy';
import { BEATEN, billOf, endShift, type Served, tellBonus, tipOf, tollOf, topUpOf, wageOf } from '../endShift';
import type prefab from './vPlateOverDialog.prefab';

/** Remarks on a shift with at least that many tables, and others for beginners. */
const REMARKS: readonly [tables: number, says: readonly string[], toBeginner?: readonly string[]][] = [
  [15, ['厨子出来看了你一眼，又回去加了把火。', '最后一桌走时鞠了个躬。鞠给菜的，也算你一半。', '传送带说，它今天才知道什么叫快。']],
  [10, ['没洒一滴汤。地板说它都没活干了。', '洗碗的托人问你，能不能少端几盘。', '你一过来，客人就自己把脚收好。']],
  [5, ['盘子没碎，桌子没跑。这就叫手艺。', '汤跟着你走，一步没落下。', '有位客人求你慢点，他还没嚼完。']],
  [
    1,
    ['今天桌不多，汤倒是一滴没洒。', '桌子歇了会儿，你也歇了会儿。'],
    ['头几桌都这样。碗认生，过两天就熟了。', '盘子还没记住你的手。下回再握一次。'],
  ],
  [0, ['围裙挺合身，下回把菜也端上。', '菜都看见你了，就是没跟你走。']],
];
/** Tables from which on the remark belongs to the occasion of the shift. */
const GOOD = 5;
const remarks = new Turns<string>();

/** The result of a shift: pay and experience. The guests' money is in the purse already. */
export class vPlateOverDialog extends dialog<typeof prefab, Served>() {
  private readonly promotion = new Once();
  private readonly end = new Once();
  /** The title that the shift has brought; 0 for none. */
  private risenTo = 0;

  override onResourceLoaded(): void {
    const { allSeviceOver, allReward, allExp, part } = this.context;
    const role = game.mgrGameRole.getRoleRes('plateWaiter');
    if (role) this.spriteRole.loadSpriteFrame(role);
    const paid = wageOf(this.context);
    const [bonus, topUp, tip] = [tellBonus(this.context), topUpOf(this.context), tipOf(this.context)];
    this.labelService.string = allSeviceOver > 0 ? `${allSeviceOver}桌，每桌约${formatNumToStr(paid / allSeviceOver)}块` : '0桌';
    this.labelPaid.string = `${formatNumToStr(paid)}块`;
    this.nodeBonus.active = bonus !== '';
    this.labelBonus.string = bonus;
    this.nodeTopUp.active = topUp > 0;
    this.labelTopUp.string = `+${topUp}块`;
    this.nodeBeaten.active = tip > 0;
    this.labelBeaten.string = `+${tip}块`;
    this.labelReward.string = formatNumToStr(billOf(this.context));
    const { level, occasion, most } = game.mgrPlate;
    const next = most > 0 ? `下回端到${Math.max(most, allSeviceOver) + 1}桌，添${BEATEN}块` : '圈还绿着就上齐，给的是全价';
    this.labelHour.string = allReward > 0 ? tellHour(billOf(this.context), tollOf(part).hours, next) : '哪桌打了勾，菜就端给哪桌，吃完给钱';
    // A guest who has paid counts as a table, also if none was served to the end.
    const brought = allSeviceOver || Math.sign(allReward);
    const [, says, toBeginner = says] = REMARKS.find(([tables]) => brought >= tables)!;
    this.labelRemark.string = (brought >= GOOD && occasion?.over) || remarks.draw(level === 1 ? toBeginner : says)!;
    this.showExp(allExp);
  }
  private showExp(gained: number): void {
    const [level, exp] = game.mgrPlate.calcLevelAndExp(game.mgrPlate.getCurExp() + gained);
    const { name, levelUpNeedExp } = cfg.get_plate_titlte_db(level)!;
    const risen = level > game.mgrPlate.level;
    this.labelExp.string = `+${gained}`;
    this.labelLevel.string = risen ? `升为${name}!` : name;
    // After a new title the bar is full and shows nothing of the next one.
    this.progressTitle.progress = risen ? 1 : Math.min(1, exp / levelUpNeedExp);
    const next = cfg.get_plate_titlte_db(level + 1)?.name;
    this.labelNext.string = game.mgrJob.tellAhead(E_JOB_ID.waiter, level, risen, levelUpNeedExp - exp, next, raiseOf);
    this.labelNext.node.active = this.labelNext.string !== '';
    if (risen) this.risenTo = level;
  }

  /** Shows a new title only after the player has read the pay. */
  onTouchButtonSure(): void {
    const title = this.risenTo;
    if (title)
      this.promotion.run(() => game.mgrDirector.openDialog('vPlateTitleDialog', { title, fOnDialogClose: () => this.isValid && this.finish() }));
    else this.finish();
  }
  /** Books the shift, however its result is closed. */
  override onForcedClose(): void {
    this.finish();
  }
  private finish(): void {
    this.end.run(() => endShift(this.context, () => this.closeDialog(true)));
  }
}
