import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatMoney } from '@/zvframework/tools/texts';
import type { BuildMapBuildRow, Cost } from '../rows';
import { CostDialog } from './costPaper';

/** Tears a shop down, after telling which goods and income are lost. */
export class vMapBuildDeleteDialog extends CostDialog {
  protected get row(): BuildMapBuildRow | undefined {
    const { standing } = this;
    return standing && game.mgrMapBuild.getBuildDbData(standing.buildId, standing.lv);
  }
  protected costs({ removeCost }: BuildMapBuildRow): readonly Cost[] {
    return [[ItemConst.ITEM_ID_GOLD, removeCost]];
  }
  protected words({ name, removeTime }: BuildMapBuildRow): string {
    return `拆除${name}，<color=#0A4F78>不返还修筑材料</c>，且需要花费<color=#064F18>${removeTime}h</c>和以下材料${this.lost()}`;
  }
  /** Returns text about goods and money that are still in the shop, or ''. */
  private lost(): string {
    const { uid } = this.context.buildRef;
    const [units] = game.mgrMapBuild.getBuildAllGoodsCount(uid);
    const income = this.standing?.income ?? 0;
    const things = [units > 0 && `货架上的${units}件货`, income > 0 && `钱匣子里的${formatMoney(income)}元`].filter(Boolean);
    return things.length ? `。<color=#a03020>${things.join('、')}会一起没了</c>` : '';
  }
  protected act(): boolean {
    return game.mgrMapBuild.tryDoRemoveBuild(this.context.buildRef.uid);
  }
}
