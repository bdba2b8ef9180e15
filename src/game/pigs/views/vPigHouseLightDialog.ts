import { Node } from '@/engine/node';
import { Figure } from '@/kit/figure';
import { GameController } from '@/world/control/GameController';
import { addPlayer } from '@/world/role/addPlayer';
import type { PlayerState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { PIG_ESTRUS_STATE } from '../codes';
import { SIZES } from '../looks';
import type prefab from './vPigHouseLightDialog.prefab';

const IN_A_ROW = 4;
const STEP = { x: 170, y: -65 } as const;
/** Seconds of a night in the house. */
const NIGHT = 2;

/** A pig house from inside, with the sleeping pigs. A player who stays in the village sleeps there as well. */
export class vPigHouseLightDialog extends dialog<typeof prefab, { pigHouseId?: number; fOnFinished?(): void }>() {
  private late: Timer | null = null;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrPig } = game;
    const bNight = !this.context.pigHouseId;
    const houseId = this.context.pigHouseId ?? randomOne(mgrPig.getHouseArrHavePig()) ?? 1;
    const { name = '', capacity = 0 } = mgrPig.getHouseDbData(houseId) ?? {};
    this.labelTitle.string = name;
    this.layDown(houseId, capacity);
    for (const node of [this.nodeMask, this.buttonSkip.node]) node.active = bNight;
    this.buttonClose.node.active = !bNight;
    if (!bNight) return;
    const { x, y } = mgrPig.getHouseIdPos(houseId);
    GameController.ins?.transmitToPos(x, y);
    const sleeper = this.nodeRoot.addChild(new Node('sleeper'), capacity + 1).setPosition(20, -70);
    sleeper.angle = 84;
    addPlayer(sleeper, 0.55).play('ty_idle');
    this.late = Timer.callLater(NIGHT, () => this.finish());
  }
  private layDown(houseId: number, capacity: number): void {
    const { mgrPig } = game;
    const rows = Math.ceil(capacity / IN_A_ROW);
    const places = randomGotArrayDatas(
      Array.from({ length: capacity }, (_, i) => i),
      capacity,
    );
    for (const [i, { pigId, stage, estrusState }] of mgrPig.getInHousePigInfos(houseId).slice(0, capacity).entries()) {
      const place = places[i]!;
      const bed = this.nodeRoot.addChild(new Node('bed'), place);
      bed.setPosition(STEP.x * ((place % IN_A_ROW) - 1.5), STEP.y * (Math.floor(place / IN_A_ROW) - (rows - 1) / 2) - 50);
      bed.scale = SIZES[stage]!;
      if (i % 2) bed.scaleX *= -1;
      bed.addComponent(Figure).show(mgrPig.getPigDbData(pigId)!.spineId, mgrPig.getPigAnim('rest', stage, estrusState === PIG_ESTRUS_STATE.pregnant));
    }
  }

  /** Ends the night once, by itself or by a touch. */
  private finish(): void {
    if (this.bClosing) return;
    this.late?.stop();
    if (this.late) this.rest();
    this.closeDialog(true);
    this.context.fOnFinished?.();
  }
  private rest(): void {
    game.mgrPlayerState.sleep();
    for (const [i, change] of game.mgrPig.STRAW.entries()) game.mgrPlayerState.addStateByType((i + 1) as PlayerState, change);
  }
  override onTouchButtonClose(): void {
    this.finish();
  }
  onTouchButtonSkip(): void {
    this.finish();
  }
}
