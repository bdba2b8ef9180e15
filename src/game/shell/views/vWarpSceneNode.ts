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

/** Seconds for which the curtain stays closed over the first frame of a town, because that takes longest. */
const FIRST_TURNS = 0.1;
const STROKE_TIME = 0.33;
/** Factor by which the street passes more slowly if the player walks. */
const WALK_FACTOR = 5;
const LINE_TIME = 3.5;
/** Height of the van, from the middle of the screen. */
const BUS_Y = 26;
/** Height of the spoken words over the middle of the van: above its roof. */
const ROOF = 90;
const STROKES_Y = -47;
/** Height of the far edge of the road. `HALF_TOWN`: half the height of a picture of houses. */
const KERB_Y = 12;
const HALF_TOWN = 210;
/** Height of the middle of the grass on the near side. */
const VERGE_Y = -196;
/** Tint of the grass in the dark. */
const NIGHT = 0x706bc2;
/** The middle of each house at its foot, and its width. Each house is listed twice, because the drive begins anew after two pieces of the town. */
const HOUSES = Array.from({ length: 12 }, (_, i) => 206 * (i % 6) + PIECE * Math.floor(i / 6) - 532).flatMap((x) =>
  [x, x + 2 * PIECE].map((at) => ({ x: at, y: -186, width: 130 })),
);
/** Hour from which the road is dark. `SHADE`: how much darkness lies over it, because the player comes from a dark screen. */
const DUSK = 19;
const SHADE = { day: 70, night: 130 } as const;
/** Darkness over the title screen: the same as below a dialog. */
const TITLE_SHADE = 132;

/**
 * The curtain between two scenes: the van drives through town until the new scene is there. A player who lives there already walks, and one who
 * continues a life sees the title until the street is there.
 */
export class vWarpSceneNode extends view<typeof prefab>() implements WarpCurtain {
  private enterCb: () => void = () => {};
  private _finishCb: () => void = () => {};
  private _bEnterFinish = false;
  private _bLoadFinish = false;
  private bLifts = false;
  private firstTurns = 0;
  /** Holds the pictures of the dark road in memory, because a scene that closes behind the curtain would free them. */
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
  /** Shows the title as it was while the life was loaded, until the street is there. */
  private waitAtTitle(): void {
    this.nodeShade.setContentSize(engine.width + 40, engine.height + 40);
    this.nodeShade.opacity = TITLE_SHADE;
    tween(this.nodeVan).by(0.2, { y: 6 }, ease.quadOut).by(0.2, { y: -6 }, ease.quadIn).repeat().start();
  }
  private setOut(): void {
    const bLate = game.mgrGameTimer.getHour() >= DUSK;
    this.nodeTwilight.active = !(bLate && this.light());
    // The picture is a few pixels wide. It is stretched beyond the screen, because its ends become soft.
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
    // On the way to the title no life is loaded, so there may be no manager that knows how damaged the town is.
    game.mgrCataclysm2?.layMud(this.nodeTown, HOUSES);
    const x = (PIECE - engine.width) / 2;
    tween(this.nodeBus).by(0.12, { y: 2 }).by(0.12, { y: -2 }).repeat().start();
    const bOnFoot = game.mgrOpening?.bComesBack ?? false;
    this.nodeBus.active = !bOnFoot;
    const passes = bOnFoot ? WALK_FACTOR * STROKE_TIME : STROKE_TIME;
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

  /** Shows the lines one after the other, as long as the way takes. The last one stays. */
  private tell(words: readonly string[]): void {
    const speaking = tween(this.nodeWords);
    for (const line of words)
      speaking
        .call(() => {
          this.nodeWords.removeAllChildren();
          this.nodeWords.addChild(speech(say(line, 'label', { size: 20 })));
        })
        .delay(LINE_TIME);
    speaking.start();
  }
  /** Shows the road at night, if its pictures are loaded already: the drive waits for none. */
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

  /** Opens the curtain, once it has closed and the new scene stands behind it. */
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
