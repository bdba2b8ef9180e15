import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { BoxCollider } from '@/engine/physics/collider';
import { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { watch } from '@/world/driving/watch';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { ShiftMood } from '../rows';

/** Plays the talk at a place's sign: about petrol, or about the end of the shift. */
export function talkAt(sign: string, mood: ShiftMood): void {
  const places = Object.values(cfg.get_didi_place_db_map()).filter(({ nodeName }) => nodeName === sign);
  const place = places.find(({ after }) => after === mood) ?? places.findLast(({ after }) => !after);
  if (place) game.mgrStory.playStory(place.storyId, '', [], () => {});
}

/** Reports which place the car passes, and at which it stands. Signs at the rental and at the petrol station open their talks. */
export class didiParkingPoint extends Component {
  /** An area for each place. Its node has the name of the place. */
  checkColliders: BoxCollider[] = [];
  carRentCollider!: BoxCollider;
  gasStationCollider!: BoxCollider;
  carRentTipNode!: Node;
  gasStationTipNode!: Node;
  mood!: () => ShiftMood;

  private get bStands(): boolean {
    return Math.abs(DrivingTest2Car.instance.curSpeed) === 0;
  }

  override onLoad(): void {
    for (const area of this.checkColliders) {
      const come = () => {
        const structureName = area.node.name;
        MsgHandler.sendMsg('MSG_PASS_POINT', { structureName });
        if (this.bStands) MsgHandler.sendMsg('MSG_PARKING_POINT', { structureName });
      };
      watch(area, { enter: come, stay: come });
    }
    this.offer(this.carRentCollider, this.carRentTipNode);
    this.offer(this.gasStationCollider, this.gasStationTipNode);
  }

  private offer(area: BoxCollider, tip: Node): void {
    tip.active = false;
    const show = (bShown: boolean) => (half: string) => {
      if (half === 'front') tip.active = bShown;
    };
    watch(area, { enter: show(true), stay: show(true), exit: show(false) });
    registerTouchHandler(tip, () => {
      if (!this.bStands) {
        game.mgrTip.refuse('需要先停好车哦!');
        return;
      }
      talkAt(tip.name, this.mood());
    });
  }
}
