import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHappyFightTowerOverDialog.prefab';

interface Context {
  towerId: number;
  bWin: boolean;
  fOnDialogClose?(): void;
}

/** The result of a fight in the tower. Its rewards are in the bag already. */
export class vHappyFightTowerOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { towerId, bWin } = this.context;
    const floor = cfg.get_happy_fight_tower_db(towerId);
    if (!floor) return;
    this.figureGuard.show(cfg.get_robot_db(floor.robotId)!.spine, bWin ? 'spell' : 'cheer');
    this.labelSays.string = bWin ? '行了行了，进来喝茶。' : '顺手把垃圾带下去。';
    this.labelResult.string = bWin ? `${floor.title}，服了` : `${floor.title}，没敲开`;
    const rewards = !bWin ? [] : game.mgrHappyFight.getTowerPassCount(towerId) === 1 ? floor.firstRewards : floor.repeatRewards;
    for (const [i, node, sprite, label] of [
      [0, this.nodeReward0, this.spriteReward0, this.labelReward0],
      [1, this.nodeReward1, this.spriteReward1, this.labelReward1],
      [2, this.nodeReward2, this.spriteReward2, this.labelReward2],
    ] as const) {
      const reward = rewards[i];
      node.active = reward !== undefined;
      if (!reward) continue;
      sprite.loadSpriteFrame(cfg.get_item_template_db(reward[0])!.icon);
      label.string = `x${reward[1]}`;
    }
    const next = cfg.get_happy_fight_tower_db(towerId + 1);
    this.labelNext.string = !bWin ? '换几样道具，再来' : next ? `楼上有人在听: ${next.title}` : '再往上，是星星';
  }
  onTouchButtonOk(): void {
    this.closeDialog(true);
  }
}
