import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import type prefab from './vHudSalvage.prefab';

/** Texts for the weight on the rope, from light to heavy. */
const words = ['水是轻的', '碰到点什么了', '有东西跟着走', '越来越沉了', '绳子绷直了！'];

/** Magnet fishing in the river: throwing the magnet, the weight on the rope, and pulling it in. */
export class vHudSalvage extends hudPart<typeof prefab>() {
  protected override readonly every = 0;

  protected override refresh(): void {
    const { mgrSalvage } = game;
    const weight = GameController.ins?.role?.parts.river.weightProgress ?? 0;
    this.buttonBeginSalvage.node.active = mgrSalvage.isShowSalvageBeginBtn();
    this.buttonCloseSalvage.node.active = mgrSalvage.isShowSalvageCloseBtn(weight);
    this.nodeWeight.active = mgrSalvage.isInSalvage();
    this.barWeight.progress = weight;
    this.labelWeight.string = words[Math.min(words.length - 1, Math.floor(weight * words.length))]!;
  }

  onTouchButtonBeginSalvage(): void {
    game.mgrSalvage.beginSalvage();
  }
  onTouchButtonCloseSalvage(): void {
    game.mgrSalvage.closeSalvage();
  }
}
