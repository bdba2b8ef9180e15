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
const SECONDS = 0.8;
/** How wide places are painted. */
const SCENE = 1440;
/** Where somebody stands there, beside what is read in the middle. */
const [BY_THE_PAGE, FLOOR] = [360, -186] as const;

/** The dark over the town. Dialogs stand above it; what lies below can't be touched from the moment it is hung. */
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
    tween<Curtain>(this).to(SECONDS, { opacity: 255 }).call(done).start();
  }
  /** A place on it, for what is said there in the evening; answers how it is taken down. */
  paint(scene: string): () => void {
    const place = this.addChild(picture(`scene/${scene}`, { width: 1440, height: 576 }));
    place.opacity = 0;
    tween(place).to(SECONDS, { opacity: 255 }).start();
    return () => tween(place).to(SECONDS, { opacity: 0 }).removeSelf().start();
  }
  /** A room with the evening in its windows, from the first moment; answers how its light goes out. */
  stayIn(room: string | Node): () => void {
    this.opacity = 255;
    const place = this.addChild(typeof room === 'string' ? scenePicture(room, Math.max(SCENE, engine.width)) : room);
    place.fadesAsOne = true;
    return () => tween(place).to(SECONDS, { opacity: 0 }).removeSelf().start();
  }
  /** The way to his room, and the player on it, once the street has faded; answers how its light goes out. */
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
  /** The curtain is gone afterwards, and until then no touch gets through. */
  lift(): void {
    tween<Curtain>(this).to(SECONDS, { opacity: 0 }).removeSelf().start();
  }
}
