/*
 * Shows the levels as a row of cells and, beside them, how far the player has come. The list gets
 * its data once, on loading; afterwards a refresh message redraws the labels and the visible cells
 * but leaves the scroll position alone.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDouDizhuWarOrderDialog.prefab';
import type { vDoudizhuWarOrderItem } from './vDoudizhuWarOrderItem';

/** 葛老爷子's washing line: levels that are reached with won endings, and their prizes. */
export class vDouDizhuWarOrderDialog extends dialog<typeof prefab>() {
  private levels!: ReuseList<number, vDoudizhuWarOrderItem>;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const all = Object.values(cfg.get_doudizhu_war_order_level_db_map()).flatMap(({ level }) => (level > 0 ? [level] : []));
    this.levels = this.nodeList.setCells<number, vDoudizhuWarOrderItem>('vDoudizhuWarOrderItem', (item, level) => item.fillData(level));
    this.levels.setDatas(all);
    const { mgrDouDiZhu } = game;
    const open = all.findIndex((level) => !mgrDouDiZhu.isNormalRewardGeted(level) || !mgrDouDiZhu.isAdRewardGeted(level));
    // Goes to the cell before the first level with a prize left to take: if that is index 4, to
    // index 3. With nothing left, `open` is −1 and the last cell is chosen.
    this.levels.jumpToIndex((open < 0 ? all.length : open) - 1, 0);
    this.refresh();
    MsgHandler.registerListeners(this, {
      MSG_DOUDIZHU_WARORDER_REFRESH: () => {
        this.refresh();
        this.levels.refreshActiveCells();
      },
    });
  }
  /**
   * With 1 of 3 wins the bar stands at a third and the line asks for 2 more. The very first line
   * needs both level and wins at 0.
   */
  private refresh(): void {
    const level = game.mgrDouDiZhu.getWarOrderLevel();
    const [exp, needExp] = game.mgrDouDiZhu.getWarOrderExp();
    this.labelLevel.string = `${level}级`;
    this.labelExp.string = `${exp}/${needExp}`;
    this.progressBarExp.progress = exp / needExp;
    this.opponent.say(
      level === 0 && exp === 0
        ? '赢我一副，就挂一副。现在晾的是我的袜子。'
        : exp >= needExp
          ? '绳子挂满了，我的衬衫晾哪儿？'
          : `再赢${needExp - exp}副，又得添个夹子。`,
      exp >= needExp ? 'wow' : 'smile',
    );
  }
}
