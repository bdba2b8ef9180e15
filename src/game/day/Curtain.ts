import { engine, FRAME } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { scenePicture } from '@/kit/windowSky';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { LayerColor } from '@/zvframework/LayerColor';
import { registerTouchHandler } from '@/zvframework/touchHandler';

const NIGHT = 0x1d1636;
const ORDER = 1000;
const FADE_SECONDS = 0.8;
/** Width of the pictures of places, in design units. */
const SCENE = 1440;
/** Where the player stands in these pictures, beside the dialog in the middle: distance from the centre, and height. */
const [BY_THE_PAGE, FLOOR] = [360, -186] as const;

/** Fades the town to black. Dialogs stay above it, and from the moment it is created it stops all touches below. */
export class Curtain extends LayerColor {
  constructor(scene: Node) {
    super(NIGHT);
    this.opacity = 0;
    this.fadesAsOne = true;
    const cover = () => this.setContentSize(engine.width + 4, engine.height + 4);
    cover();
    engine.on(FRAME.resize, cover, this);
    registerTouchHandler(this, () => {});
    scene.addChild(this, ORDER);
  }
  protected override onDestroy(): void {
    engine.offTarget(this);
    super.onDestroy();
  }

  close(done: () => void): void {
    tween<Curtain>(this).to(FADE_SECONDS, { opacity: 255 }).call(done).start();
  }
  /** Shows a picture of a place on the curtain. Returns a function that fades it out. */
  paint(scene: string): () => void {
    const place = this.addChild(picture(`scene/${scene}`, { width: 1440, height: 576 }));
    place.opacity = 0;
    tween(place).to(FADE_SECONDS, { opacity: 255 }).start();
    return () => tween(place).to(FADE_SECONDS, { opacity: 0 }).removeSelf().start();
  }
  /** Shows a room from the first moment, without a fade. Returns a function that fades it out. */
  stayIn(room: string | Node): () => void {
    this.opacity = 255;
    const place = this.addChild(typeof room === 'string' ? scenePicture(room, Math.max(SCENE, engine.width)) : room);
    place.fadesAsOne = true;
    return () => tween(place).to(FADE_SECONDS, { opacity: 0 }).removeSelf().start();
  }
  /** Fades from the street to a picture of the way to bed, with the player in it. Returns a function that fades it out. */
  comeTo(way: string): () => void {
    const place = scenePicture(way, Math.max(SCENE, engine.width));
    const walker = addPlayer(place, 0.72);
    walker.setPosition(-BY_THE_PAGE, FLOOR).scaleX *= -1;
    walker.play(game.mgrPlayerState.getStateAnimationData().idleAnimation);
    const leave = this.stayIn(place);
    this.opacity = 0;
    this.close(() => {});
    return leave;
  }
  /** Fades back to the town and removes the curtain. Touches are stopped until it is gone. */
  lift(): void {
    tween<Curtain>(this).to(FADE_SECONDS, { opacity: 0 }).removeSelf().start();
  }
}
