import { ASSET, assets } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { DESIGN, engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { moveTweens, stopTweens, tween, tweensOf } from '@/engine/tween';
import { speech } from '@/kit/speech';
import { say } from '@/kit/words';
import { game } from '@/zvframework/game';
import type { WarpCurtain } from '@/zvframework/mgrDirector';
import { view } from '@/zvframework/view/view';
import { vHubScene } from './vHubScene';
import type prefab from './vWarpSceneNode.prefab';
import { PIECE, STROKE } from './vWarpSceneNode.prefab';

/** Seconds. The first frame of a town takes longest, and passes unseen within them. */
const FIRST_TURNS = 0.1;
/** One stroke of the road passes in so many seconds. */
const PASSES = 0.33;
/** So much slower the street passes whoever is on foot. */
const STROLL = 5;
/** For one line of what is said in the van. */
const TO_READ = 3.5;
/** Over the middle of the screen. */
const BUS_Y = 26;
/** From there to over its roof. */
const ROOF = 90;
const STROKES_Y = -47;
/** The far edge of the road, and half of a house's picture that stands on it. */
const KERB_Y = 12;
const HALF_TOWN = 210;
/** The middle of the grass on this side. */
const VERGE_Y = -196;
/** What grows there in the dark. */
const NIGHT = 0x706bc2;
/** The middle of each house at its foot, and its width. Each comes twice: the second time when the drive begins anew. */
const HOUSES = Array.from({ length: 12 }, (_, i) => 206 * (i % 6) + PIECE * Math.floor(i / 6) - 532).flatMap((x) =>
  [x, x + 2 * PIECE].map((at) => ({ x: at, y: -186, width: 130 })),
);
/** The hour from which the road lies in the dark, and how much darkness lies on it: the eyes come from a dark screen. */
const DUSK = 19;
const SHADE = { day: 70, night: 130 } as const;
/** The same on the title, as below a dialog. */
const TITLE_SHADE = 132;

/**
 * The curtain between two scenes: the road through town, on which the van drives until the new scene is there. Who lives there already goes on foot, and
 * who goes on with his life sees the title until his street is there.
 */
export class vWarpSceneNode extends view<typeof prefab>() implements WarpCurtain {
  private enterCb: () => void = () => {};
  private _finishCb: () => void = () => {};
  private _bEnterFinish = false;
  private _bLoadFinish = false;
  private bLifts = false;
  private firstTurns = 0;
  /** Of the way on which somebody has come through the dark; what closes behind the curtain would give it back. */
  private readonly inTheDark = assets.cached('scene/ride/stripNight', ASSET.spriteFrame)?.addRef();

  private readonly title = this.keepTitle();

  private keepTitle(): Node | undefined {
    const scene = game.mgrDirector.getCurScene();
    if (!game.mgrOpening?.bComesBack || !(scene instanceof vHubScene) || !scene.isResourceLoaded()) return undefined;
    return this.addChild(scene.leavePicture(), -1);
  }

  setEnterCb(call: () => void): void {
    this.enterCb = call;
  }
  setFinishCb(call: () => void): void {
    this._finishCb = call;
  }
  loadFinish(): void {
    this._bLoadFinish = true;
    this.playRunOut();
  }

  waitForFilling(): void {
    this.firstTurns = FIRST_TURNS;
    if (!this.bLifts) return;
    stopTweens(this);
    this.lift();
  }
  drive(dt: number): void {
    const road = [this.nodeBus, this.nodeStrokes, this.nodeVerge, this.nodeTown, this.nodeWords];
    for (const node of this.title ? [this.nodeVan, ...this.title.children] : road) moveTweens(dt, tweensOf(node));
  }

  override onResourceLoaded(): void {
    const bFromTitle = this.title !== undefined;
    this.nodeWay.active = !bFromTitle;
    this.nodeOpening.active = bFromTitle;
    if (bFromTitle) this.waitAtTitle();
    else this.setOut();
    this.opacity = bFromTitle ? 255 : 0;
    tween<vWarpSceneNode>(this)
      .to(0.2, { opacity: 255 })
      .call(() => this.enterCb())
      .delay(0.3)
      .call(() => {
        this._bEnterFinish = true;
        this.playRunOut();
      })
      .start();
  }
  /** As while his tables were read: nothing changes until the street is there. */
  private waitAtTitle(): void {
    this.nodeShade.setContentSize(engine.width + 40, engine.height + 40);
    this.nodeShade.opacity = TITLE_SHADE;
    tween(this.nodeVan).by(0.2, { y: 6 }, ease.quadOut).by(0.2, { y: -6 }, ease.quadIn).repeat().start();
  }
  private setOut(): void {
    const bLate = game.mgrGameTimer.getHour() >= DUSK;
    this.nodeTwilight.active = !(bLate && this.light());
    // The picture is a few pixels wide. Stretched, its ends are soft: they lie off the screen.
    this.nodeRoad.setContentSize(engine.width * 1.2, engine.height);
    this.nodeTwilight.setContentSize(engine.width + 40, engine.height + 40);
    this.nodeTwilight.opacity = bLate ? SHADE.night : SHADE.day;
    // On a high screen the road is broader.
    const high = engine.height / DESIGN.height;
    this.nodeBus.setPosition(0, BUS_Y * high);
    this.nodeWords.setPosition(game.mgrOpening?.rideSeat ?? 0, BUS_Y * high + ROOF);
    this.tell(game.mgrOpening?.tellRide() ?? []);
    this.nodeStrokes.y = STROKES_Y * high;
    this.nodeTown.y = KERB_Y * high + HALF_TOWN;
    this.nodeVerge.y = VERGE_Y * high;
    // On the way to the title nobody knows yet how the town is.
    game.mgrCataclysm2?.layMud(this.nodeTown, HOUSES);
    const x = (PIECE - engine.width) / 2;
    tween(this.nodeBus).by(0.12, { y: 2 }).by(0.12, { y: -2 }).repeat().start();
    const bOnFoot = game.mgrOpening?.bComesBack ?? false;
    this.nodeBus.active = !bOnFoot;
    const passes = bOnFoot ? STROLL * PASSES : PASSES;
    tween(this.nodeStrokes).set({ x: 0 }).to(passes, { x: -STROKE }).repeat().start();
    for (const passing of [this.nodeTown, this.nodeVerge])
      tween(passing)
        .set({ x })
        .to((passes * 2 * PIECE) / STROKE, { x: x - 2 * PIECE })
        .repeat()
        .start();
  }

  protected override onDestroy(): void {
    this.inTheDark?.decRef();
    super.onDestroy();
  }

  /** The longer the way, the more is said on it. The last words stay. */
  private tell(words: readonly string[]): void {
    const speaking = tween(this.nodeWords);
    for (const line of words)
      speaking
        .call(() => {
          this.nodeWords.removeAllChildren();
          this.nodeWords.addChild(speech(say(line, 'label', { size: 20 })));
        })
        .delay(TO_READ);
    speaking.start();
  }
  /** The town is lit for a player who has come through the dark. Its pictures are at hand then, and nobody else waits for them. */
  private light(): boolean {
    if (!this.inTheDark) return false;
    const show = (node: Node, name: string) => node.getComponent(Sprite)!.loadSpriteFrame(`scene/ride/${name}`);
    show(this.nodeRoad, 'stripNight');
    show(this.nodeBus, 'vanNight');
    for (const piece of this.nodeTown.children) show(piece, 'townNight');
    for (const piece of this.nodeVerge.children) piece.color = NIGHT;
    this.nodeStrokes.opacity = 100;
    return true;
  }

  /** Once both the curtain has closed and the new scene stands behind it. */
  private playRunOut(): void {
    if (!this._bEnterFinish || !this._bLoadFinish) return;
    this._bEnterFinish = false;
    this.lift();
  }
  private lift(): void {
    this.bLifts = true;
    tween<vWarpSceneNode>(this)
      .delay(this.firstTurns)
      .to(0.25, { opacity: 0 })
      .call(() => this._finishCb())
      .start();
  }
}
