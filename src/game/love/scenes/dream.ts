import { group, picture } from '@/kit/words';
import { playlet } from '@/world/playlet/Playlet';
import { person, sign, stage, thing } from '@/world/playlet/playletStage';
import type { ViewName } from '@/zvframework/view/view';
import type { Heroine } from './encounters';

export const DOOR = { x: 390, y: -40 } as const;
export const FLOOR = { left: -690, right: 690, top: -80, bottom: -190 } as const;

/** Builds the street of the player's dream: the heroine, a door, and `left`, the picture of a thing that she leaves behind. */
export const dream = (her: Heroine, icon: string, task: string, [hers, his]: readonly [number, number], left: string) =>
  stage(
    { ground: 'game/memory/street', place: '梦里的永兴大道', icon, task },
    [
      thing('nodeDoor', 'game/memory/door', DOOR),
      thing('nodeElement', left, { x: 590, y: -130 }),
      person(her, { x: hers, y: -110 }),
      person('nodeRole', { x: his, y: -120 }),
      group('nodeEff', picture('game/memory/rises'), { x: DOOR.x, y: -60, hidden: true }),
      group('nodeElement2', picture('game/memory/drops'), { x: 0, y: 0 }),
    ],
    [sign('buttonPao', '进 入', { x: DOOR.x, y: -214 }), sign('buttonPaoRole', '！男朋友', { x: his, y: 40 })],
  );

export interface Night {
  /** Called after the last scene, to continue the night. */
  fOnFinished?(): void;
}

/** A scene of a dream. */
export abstract class Dream extends playlet<ReturnType<typeof dream>, Night>() {
  protected abstract readonly her: Heroine;
  protected abstract readonly figure: string;

  protected override buildUi(): void {
    const over = 3000;
    this.nodeEff.zIndex = over;
    this.nodeElement2.zIndex = over;
    this.glimmer(this.nodeElement2);
    this.sortIn(this.nodeDoor, this.nodeElement);
    // The door stands behind people on its threshold.
    this.nodeDoor.zIndex -= 10;
    this.cast(this[this.her], this.figure).play('idle');
    this.castPlayer(this.nodeRole).trySetAttachment('face', 'sad');
    this.setFree(true);
  }
  /** Goes through the door to the next scene. `blackId`: a text on a black screen before that scene, 0 for none. */
  protected enter(blackId: number, view: ViewName, context: object): void {
    if (blackId) this.leadOn(blackId, view, context);
    else this.follow(view, context);
  }
}
