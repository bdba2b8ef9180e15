import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { HomeScene } from './HomeScene';

/** The room whose node is called `room7` has the number 7. */
const roomIdOf = ({ name }: Node): number => Number(/\d+$/.exec(name)?.[0] ?? 0);

/** An opening between two rooms. */
export class ComHouseBrowsingDoor extends Component {
  private ids: number[] = [];

  set roomNodes(nodes: readonly Node[]) {
    this.ids = nodes.map(roomIdOf);
  }
  getLinkRoomIds(): readonly number[] {
    return this.ids;
  }
  /** Returns the room on the other side; 0 if the door doesn't lead to the given room. */
  getAnotherRoomId(roomId: number): number {
    if (!this.ids.includes(roomId)) return 0;
    const other = this.ids.find((id) => id !== roomId);
    if (other === undefined) console.error('找不到另一个房间', roomId, this.node.name);
    return other ?? roomId;
  }
}

/** A place on the floor with a light, and a button for the player who stands in it. */
abstract class Threshold extends Component {
  nodeLight!: Node;
  nodeBtn!: Node;
  panel!: HomeScene;

  override start(): void {
    tween(this.nodeLight).to(0.5, { scale: 1 }, ease.sineInOut).to(0.5, { scale: 0.9 }, ease.sineInOut).repeat().start();
  }
  checkInLight(x: number, y: number): void {
    const { node } = this;
    this.nodeBtn.active = Math.abs(x - node.x) < node.width / 2 && Math.abs(y - node.y) < node.height / 2;
  }
}

/** The way up or down in a villa. */
export class ComHouseBrowsingChangeFloor extends Threshold {}

/** The way out of the house. */
export class ComHouseBrowsingOutDoor extends Threshold {
  roomId = 0;

  initRoomId(): void {
    this.roomId = this.panel.isInRoom(this.node.position);
    if (!this.roomId) console.error('出口门没有放到房间内!');
  }

  /** Returns the doors on the way from a room to this exit; none in the same room, or if there is no way. */
  getTargetDoors(roomId: number): ComHouseBrowsingDoor[] {
    const search = (room: number, from: number): ComHouseBrowsingDoor[] | null => {
      if (room === roomId) return [];
      for (const door of this.panel.getRoomDoors(room)) {
        const next = door.getAnotherRoomId(room);
        if (!next || next === from || next === room) continue;
        const way = search(next, room);
        if (way) return [...way, door];
      }
      return null;
    };
    return search(this.roomId, 0) ?? [];
  }
}
