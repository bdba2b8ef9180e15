import { cfg } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { nextOf } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameZintResultDialog.prefab';

export interface ResultContext {
  battleId: number;
  stageId: number;
  fighterId: number;
  bWin: boolean;
  /** Rewards that are in the bag already. Without them, the battle is recorded and paid when this opens. */
  rewards?: readonly ItemAmount[];
  /** Called once, when the player closes the result. */
  fOnClick(): void;
}

/** Advice after a defeat. */
const ADVICE = [
  '先把自己门口的格子占满，城堡才长得快。',
  '人都派出去了，家里就空了。把城堡往自己身上一拖，剩下的人就不走了。',
  '看看他的脾气：乐能压住急，急能压住愁，愁能压住乐。',
  '他刚把人派出去的时候，城堡最空。',
  '几座城堡一起往一个地方去，比一座一座去管用。',
  '帐篷里练练兵，信念别分给太多人。',
];

/** Shows how a battle has ended. */
export class vGameZintResultDialog extends dialog<typeof prefab, ResultContext>() {
  override onResourceLoaded(): void {
    const { bWin, battleId, rewards = bWin ? game.mgrSandTable.payWin(battleId) : [] } = this.context;
    const row = cfg.get_sand_table_battle_db(battleId);
    const who = row?.image.split('/')[1] ?? 'NPCBadmintonBoy';
    this.nodeWin.active = bWin;
    this.nodeLose.active = !bWin;
    this.rewards.show(rewards);
    this.nodeNothing.active = rewards.length === 0;
    CustomTween.rotateForever(this.spriteLight.node, 6);
    this.somebody.meet({ who, says: row?.says[bWin ? 1 : 2] ?? '', face: bWin ? 'shy' : 'happy' });
    this.labelAdvice.string = nextOf(ADVICE)!;
  }
  /** Closes the result once, even if two fingers tap. */
  private answer(then = (): void => {}): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    this.context.fOnClick();
    then();
  }
  onTouchButtonOk(): void {
    this.answer();
  }
  onTouchButtonRestart(): void {
    const { stageId, battleId, fighterId } = this.context;
    this.answer(() => {
      // The last battle may have lasted until the table was covered for the night.
      if (game.mgrSandTable.isClosed() || game.mgrGameTimer.isDayOver()) game.mgrTip.showMsgTip('已经太晚了,明天再来沙盘战斗吧!');
      else
        takeTime({ minutes: game.mgrSandTable.baseConfig.costTime, price: 0 }, () =>
          game.mgrDirector.openDialog('vGameZintDialog', { stageId, battleId, fighterId }),
        );
    });
  }
}
