import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { addPlayer } from '@/world/role/addPlayer';
import { Spine } from '@/zvframework/Spine';
import type { Furniture } from './Furniture';
import { father } from './family';
import { isOut } from './HouseBrowsingRole';
import { household } from './household';

const SCALE = 0.45;
/** Distance from the edge of a piece to the person who carries it. */
const GRIP = 14;
const REST_SECONDS = 1.5;

/** The people who carry a piece of furniture through a home: the player, and the father if he can help. */
export class Carriers {
  private readonly figures: Spine[] = [];

  constructor(
    private readonly piece: Furniture,
    readonly scene: Node,
  ) {
    const player = addPlayer(scene, SCALE);
    this.figures.push(player);
    if (household.doesFatherHelp() && !isOut(father.hours())) this.figures.push(scene.addChild(new Spine('father')));
    for (const [i, figure] of this.figures.entries()) {
      figure.scale = SCALE;
      figure.scaleX = i ? -SCALE : SCALE;
      figure.play('carryIdle');
    }
    this.follow();
  }

  /** The player carries at the right, the father at the left. */
  private follow(): void {
    const { x, y, width, zIndex } = this.piece;
    for (const [i, figure] of this.figures.entries()) {
      figure.setPosition(i ? x - GRIP : x + width + GRIP, y - 4);
      figure.zIndex = zIndex - 1;
    }
  }
  walk(bFits: boolean): void {
    this.follow();
    const animation = bFits ? 'carry' : 'refuse';
    for (const figure of this.figures) if (figure.getCurAnimation() !== animation) figure.play(animation);
  }
  /** Called when the piece has been set down: its carriers stand for a moment, then disappear. */
  rest(): void {
    for (const figure of this.figures) {
      figure.play('ty_tf_idle');
      tween(figure as Node)
        .delay(REST_SECONDS)
        .to(0.3, { opacity: 0 })
        .removeSelf()
        .start();
    }
  }
  leave(): void {
    for (const figure of this.figures) figure.destroy();
  }
}
