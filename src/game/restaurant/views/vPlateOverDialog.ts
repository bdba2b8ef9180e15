import { cfg } from '@/cfg';
import { tellHour } from '@/world/work/tellHour';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { billOf, bonusOf, endShift, lastOf, type Served, tollOf, topUpOf, wageOf } from '../endShift';
import type prefab from './vPlateOverDialog.prefab';

/** From so many tables on somebody says so, to a beginner perhaps in other words. */
const REMARKS: readonly [tables: number, says: string, toBeginner?: string][] = [
  [15, '厨子出来看了你一眼，又回去加了把火。'],
  [10, '没洒一滴汤。地板说它都没活干了。'],
  [5, '盘子没碎，桌子没跑。这就叫手艺。'],
  [1, '今天桌不多，汤倒是一滴没洒。', '头几桌都这样。碗认生，过两天就熟了。'],
  [0, '围裙挺合身，下回把菜也端上。'],
];

/** The shift is over: what it has brought, and what was learned. The guests' money is in the purse already. */
export class vPlateOverDialog extends dialog<typeof prefab, Served>() {
  private readonly end = new Once();

  override onResourceLoaded(): void {
    const { allSeviceOver, allReward, allExp, part } = this.context;
    const role = game.mgrGameRole.getRoleRes('plateWaiter');
    if (role) this.spriteRole.loadSpriteFrame(role);
    const [last, bonus, topUp] = [lastOf, bonusOf, topUpOf].map((part) => part(this.context)) as [number, number, number];
    this.labelService.string = `${allSeviceOver}桌`;
    this.labelPaid.string = `${formatNumToStr(wageOf(this.context) - last)}块`;
    for (const [node, label, sum, sign] of [
      [this.nodeLast, this.labelLast, last, '+'],
      [this.nodeBonus, this.labelBonus, bonus, ''],
      [this.nodeTopUp, this.labelTopUp, topUp, '+'],
    ] as const) {
      node.active = sum >= 0.05;
      label.string = `${sign}${formatNumToStr(sum)}块`;
    }
    this.labelReward.string = formatNumToStr(billOf(this.context));
    this.labelHour.string =
      allReward > 0 ? tellHour(billOf(this.context), tollOf(part).hours, '圈还绿着就上齐，给的是全价') : '哪桌打了勾，菜就端给哪桌，吃完给钱';
    // Whoever has brought somebody half of what he wanted has brought something.
    const brought = allSeviceOver || Math.sign(allReward);
    const [, says, toBeginner = says] = REMARKS.find(([tables]) => brought >= tables)!;
    this.labelRemark.string = game.mgrPlate.level === 1 ? toBeginner : says;
    this.showExp(allExp);
  }
  private showExp(gained: number): void {
    const [level, exp] = game.mgrPlate.calcLevelAndExp(game.mgrPlate.getCurExp() + gained);
    const { name, levelUpNeedExp } = cfg.get_plate_titlte_db(level)!;
    const risen = level > game.mgrPlate.level;
    this.labelExp.string = `+${gained}`;
    this.labelLevel.string = risen ? `升为${name}!` : name;
    // After a new title the bar is full, and shows nothing of the next one.
    this.progressTitle.progress = risen ? 1 : Math.min(1, exp / levelUpNeedExp);
    const next = cfg.get_plate_titlte_db(level + 1)?.name;
    this.labelNext.string = game.mgrJob.tellAhead(E_JOB_ID.waiter, level, risen, levelUpNeedExp - exp, next);
    this.labelNext.node.active = this.labelNext.string !== '';
    if (risen) game.mgrSound.play(SOUND.levelUp);
  }

  onTouchButtonSure(): void {
    this.finish();
  }
  /** Books the work, whatever closes the bill. */
  override onForcedClose(): void {
    this.finish();
  }
  private finish(): void {
    this.end.run(() => endShift(this.context, () => this.closeDialog(true)));
  }
}
