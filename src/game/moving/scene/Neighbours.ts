/*
 * Opens doors on the floors below the family's when the loaded player comes close, and lets a
 * neighbour say a line. The constructor builds the doors with their figures hidden, step compares
 * the player's position with them on each call, and shut makes them ready for another round.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { Spine } from '@/zvframework/Spine';
import { randomOne } from '@/zvframework/tools/random';
import type { HouseMovingRoleController } from './HouseMovingRoleController';
import type { MovingPanel } from './MovingPanel';
import { doorOfWell } from './places';

const WHO = ['p19', 'NPCGodizhulaotou', 'p13', 'p16', 'p22', 'p5'] as const;
/**
 * Measured separately across and up, so the area is a square around the door's foot.
 */
const HEARS = 80;
const SCALE = 0.48;

interface Door {
  node: Node;
  open: Node;
  bSaid: boolean;
}

/** Neighbours behind the doors of the stairwell, who look out when the player carries something past. */
export class Neighbours {
  private readonly doors: Door[] = [];

  constructor(
    private readonly panel: MovingPanel,
    corridor: Node,
  ) {
    // Goes down to floor 2. For a family on the first floor no door is built.
    for (let floor = panel.floor; floor > 1; floor--) {
      const { x, y } = doorOfWell(floor);
      const node = corridor.addChild(new Node('door').setPosition(x, y), 1);
      // The family's own door simply stands open. It isn't added to doors, so nobody looks out of
      // it.
      if (floor === panel.floor) {
        node.addChild(picture('game/moving/doorOpen')).y = 75;
        continue;
      }
      node.addChild(picture('game/moving/doorClose')).y = 75;
      const open = node.addChild(new Node('open'));
      open.addChild(picture('game/moving/doorOpen')).y = 75;
      // Cuts the figure off at the door frame.
      open.clip = { x: -34, y: 0, width: 68, height: 143 };
      // Floor 4 gives 4 % 6 = 4, so 'p22'.
      const somebody = open.addChild(new Spine(WHO[floor % WHO.length]!));
      somebody.setPosition(8, 2);
      somebody.scale = SCALE;
      somebody.scaleX = -SCALE;
      open.active = false;
      this.doors.push({ node, open, bSaid: false });
    }
  }
  /** Closes the doors. All neighbours may look out again. */
  shut(): void {
    for (const door of this.doors) {
      door.bSaid = false;
      door.open.active = false;
    }
  }
  step(role: HouseMovingRoleController): void {
    if (!role.isHaveItem()) return;
    for (const door of this.doors) {
      // A door that has spoken is skipped until shut is called.
      if (door.bSaid || Math.abs(door.node.x - role.node.x) > HEARS || Math.abs(door.node.y - role.node.y) > HEARS) continue;
      door.bSaid = true;
      door.open.active = true;
      this.panel.playDialogue(door.node, randomOne(cfg.get_house_moving_base_config_db(1)!.neighbours) ?? '', 160);
    }
  }
}
