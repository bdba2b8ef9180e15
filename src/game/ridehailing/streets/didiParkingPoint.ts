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

/** What is said at the sign of a place: petrol, or an end of the shift. */
export function talkAt(sign: string, mood: ShiftMood): void {
  const places = Object.values(cfg.get_didi_place_db_map()).filter(({ nodeName }) => nodeName === sign);
  const place = places.find(({ after }) => after === mood) ?? places.findLast(({ after }) => !after);
  if (place) game.mgrStory.playStory(place.storyId, '', [], () => {});
}

/** Tells where the car passes and where it stands, and offers what can be had there: petrol, and an end of the shift. */
export class didiParkingPoint extends Component {
  /** One for each place; their nodes have its name. */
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
