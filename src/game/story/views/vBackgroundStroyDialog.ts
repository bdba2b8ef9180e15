import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { speech } from '@/kit/speech';
import { say } from '@/kit/words';
import { isSistersLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { ridePictures } from '../ridePictures';
import type prefab from './vBackgroundStroyDialog.prefab';

/** `STORIES`: the story that is told on the way. `IN_SIGHT`: what is said in the van when the town comes in sight. */
const STORIES = { 1: 37_001, 2: 30_000_200 } as const;
const IN_SIGHT = { 1: '前头就是永兴。坐稳，它一颠，就是到了。', 2: '姐，到了！灯太多了，我从头再数。' } as const;
/** Width of one piece of road in design units. */
const PIECE = 1280;
/** Design units a second. */
const SPEED = 1160 / 3;
/** Position at which the sign of the town reaches the words over the van. */
const SIGN_COMES = 240;
const CAR_STOP = -160;

/** The way into town: a story on the road, then the first houses, then the town itself. */
export class vBackgroundStroyDialog extends dialog<typeof prefab, { bAutoUpload?: boolean }>() {
  override bFullScreen = true;
  private speed = SPEED;
  private bRun = false;
  private bShowYongxing = false;
  private bMoveYongxing = false;
  private bInTown = false;
  private left!: Node;

  override onResourceLoaded(): void {
    game.mgrOpening.beginLife(this.context.bAutoUpload);
    const { land, town, van } = ridePictures();
    for (const piece of [this.spriteLoad1, this.spriteLoad2]) piece.loadSpriteFrame(land);
    this.spriteYX.loadSpriteFrame(town);
    this.spriteCar.loadSpriteFrame(van);
    this.left = this.spriteLoad1.node;
    if (game.mgrGameTimer.isInChallenge()) this.speed = 5 * SPEED;
    this.spriteYX.node.x = this.left.x + PIECE / 2 + PIECE;
    game.mgrSound.play(SOUND.homeMusic);
    tween(this.nodeMask).delay(0.5).to(1, { opacity: 0 }).start();
    this.drive(CAR_STOP, () => {
      this.bRun = true;
      tween(this.spriteCar.node).by(0.12, { y: 2 }).by(0.12, { y: -2 }).repeat().start();
      tween(this as vBackgroundStroyDialog)
        .delay(2)
        .call(() => this.tell())
        .start();
    });
  }

  private drive(x: number, done: () => void): void {
    const { node } = this.spriteCar;
    tween(node)
      .to(Math.abs(x - node.x) / this.speed, { x })
      .call(done)
      .start();
  }
  private tell(): void {
    const arrive = () => {
      game.mgrSound.stop(SOUND.homeMusic);
      this.bShowYongxing = true;
    };
    if (game.mgrGameTimer.isInChallenge()) {
      arrive();
      return;
    }
    const life = isSistersLife() ? 2 : 1;
    game.mgrStory.playStory(STORIES[life], null, null, () => {
      arrive();
      this.nodeWords.addChild(speech(say(IN_SIGHT[life], 'label', { size: 20 })));
      this.speed = 2 * SPEED;
      // From now on a tap enters the town. It begins a moment later, because a tap may still be meant for the last words.
      tween(this as vBackgroundStroyDialog)
        .delay(1)
        .call(() => registerTouchHandler(this.nodeResource, () => this.enterTown()))
        .start();
    });
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    if (this.bRun) {
      const way = this.speed * dt;
      for (const { node } of [this.spriteLoad1, this.spriteLoad2]) node.x -= way;
      if (this.bMoveYongxing) this.spriteYX.node.x -= way;
      if (this.left.x <= -PIECE) this.turnRoad();
      if (this.bMoveYongxing && this.spriteYX.node.x <= 0) this.enterTown();
    }
    this.nodePaizi.x = this.spriteYX.node.x - PIECE / 2 + 100;
    // The words speak of the sign, so they make room for it.
    if (this.bMoveYongxing && this.nodePaizi.x < SIGN_COMES) this.nodeWords.active = false;
  }
  /** Moves the piece of road that has gone by to the far end. The town, too, appears only there. */
  private turnRoad(): void {
    const gone = this.left;
    this.left = (gone === this.spriteLoad1.node ? this.spriteLoad2 : this.spriteLoad1).node;
    gone.x = this.left.x + PIECE;
    if (this.bMoveYongxing) return;
    this.spriteYX.node.x = this.left.x + PIECE;
    this.bMoveYongxing = this.bShowYongxing;
  }
  /** Enters the town. The van isn't seen leaving: it drives on through the streets behind the curtain. */
  private enterTown(): void {
    if (this.bInTown) return;
    this.bInTown = true;
    tween(this.nodeMask)
      .to(0.5, { opacity: 255 })
      .call(() => game.mgrGame.enterGameScene())
      .start();
  }
}
