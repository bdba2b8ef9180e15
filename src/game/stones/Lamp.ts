import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { Timer } from '@/zvframework/Timer';
import type { RawStoneInfor } from './RawStones';
import { type JadePoint, vGambleStoneJadePointItem } from './views/vGambleStoneJadePointItem';

/** Width and height of the light on the screen, in design units. */
const LIGHT = 65;
/** Design units from the finger up to the light, so that the finger doesn't cover it. */
const AHEAD = 46;

/** A torch that the player moves over a stone. It lights up hidden points: behind some of them there is jade, the others are false and disappear. */
export class Lamp {
  private points: { point: JadePoint; item: vGambleStoneJadePointItem }[] = [];
  private stone: Node | null = null;
  private place: Point | null = null;

  constructor(
    private readonly torch: ScleableButton,
    private readonly beam: Node,
    /** Called when a point of real jade is found. */
    private readonly fOnFound?: () => void,
  ) {}

  /** Puts another stone below the torch. `shopIndex`: its place on the shelf; −1 for a stone that the player owns. */
  lay(stone: Node, { stoneId, jadePointIds, jadeite }: Pick<RawStoneInfor, 'stoneId' | 'jadePointIds' | 'jadeite'>, shopIndex = -1): void {
    const { jadePoses } = cfg.get_gamble_raw_stone_db(stoneId)!;
    this.stone = stone;
    this.points = jadePointIds.map((id, i) => {
      const point = { id, bClick: false };
      const item = new vGambleStoneJadePointItem();
      const [x, y] = jadePoses[(Math.max(0, shopIndex) + i) % jadePoses.length]!;
      stone.addChild(item, 1).setPosition(x, y);
      item.fillData(point, stone, shopIndex, jadeite);
      return { point, item };
    });
  }
  /** Follows the finger, and returns to its place when the finger lets go. */
  carry(touch: Touch): void {
    const { node } = this.torch;
    this.place ??= { ...node.position };
    if (touch.bBegin || touch.bMove) {
      const { x, y } = touch.getLocation();
      node.position = node.parent!.toLocal({ x, y });
      this.beam.active = true;
      this.beam.position = this.beam.parent!.toLocal({ x, y: y + AHEAD });
      this.shineOn({ x, y: y + AHEAD });
      return;
    }
    this.beam.active = false;
    stopTweens(node);
    tween(node).to(0.25, this.place, ease.quadOut).start();
  }
  private shineOn({ x, y }: Point): void {
    if (!this.stone?.isValid) return;
    const [from, to] = [-LIGHT / 2, LIGHT / 2].map((half) => this.stone!.toLocal({ x: x + half, y: y + half })) as [Point, Point];
    const light = { ...from, width: to.x - from.x, height: to.y - from.y };
    for (const { point, item } of this.points) {
      if (!item.calcItemShowInMask(light)) continue;
      item.refreshState(true);
      point.bClick = true;
      CustomTween.callOut(item);
      // Real and false points look the same for a moment.
      Timer.callLater(
        0.7,
        () => {
          item.refreshState();
          if (item.bTrue) this.fOnFound?.();
        },
        item,
      );
    }
  }
}
