import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBackgroundStroyDialog.prefab';

/** Where the minibus stays while the land goes by. */
const CAR_X = -160;
const ROAD_WIDTH = 1440;
/** Units a second; twice as quick once the story is told, five times when nobody wants to hear it. */
const SPEED = 1160 / 3;

const stories: Record<number, readonly string[]> = {
  1: [
    '十月，一场泥石流带走了家里的房子和地。',
    '爸爸的腿被压伤了，妈妈守在病床边，家里欠下两万一千三百块。',
    '妈妈把五十块钱塞进信封：“到了永兴，先吃口热的。”',
    '你二十岁，第一次坐上去城里的小面包车。',
  ],
  2: [
    '上个星期，你满了十八岁。婶婶说：“该给你找个人家了。”',
    '你卖掉了妈妈留下的发夹，换来九十块钱。',
    '小满抱着他的小本子：“姐姐说，永兴有学校。第一条，记下了。”',
    '天还没亮，你牵着他，上了去城里的小面包车。',
  ],
};

/** The ride into the town, with which a new life begins. */
export class vBackgroundStroyDialog extends dialog<typeof prefab, { bAutoUpload?: boolean }>() {
  override bFullScreen = true;
  private speed = SPEED;
  private bRun = false;
  private bShowYongxing = false;
  private bMoveYongxing = false;
  private line = -1;
  private readonly arrival = new Once();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    game.mgrGameTimer.reStart();
    if (this.context.bAutoUpload) game.mgrGameTimer.automaticUpload();
    this.spriteCar.loadSpriteFrame(game.mgrGameRole.gameRoleId === 2 ? 'scene/ride/bus2' : 'scene/ride/bus');
    registerTouchHandler(this.nodeResource, (touch) => touch.isClick() && this.tellOn());
    if (game.mgrGameTimer.isInChallenge()) this.speed = 5 * SPEED;
    tween(this.nodeMask).delay(0.5).to(1, { opacity: 0 }).start();
    this.drive(CAR_X, () => {
      this.bRun = true;
    });
    tween(this.nodeRide)
      .delay(3)
      .call(() => (game.mgrGameTimer.isInChallenge() ? this.endStory(5) : this.tellOn()))
      .start();
  }

  onTouchButtonSkip(touch: Touch): void {
    if (touch.isClick()) this.endStory(5);
  }

  private tellOn(): void {
    const lines = stories[game.mgrGameRole.gameRoleId] ?? [];
    if (!this.bRun || this.bShowYongxing) return;
    this.line++;
    const text = lines[this.line];
    if (!text) {
      this.endStory(2);
      return;
    }
    this.nodeStory.active = true;
    this.labelStory.string = text;
    this.nodeStory.scale = 0.92;
    tween(this.nodeStory).to(0.2, { scale: 1 }, ease.backOut).start();
  }
  private endStory(hurry: number): void {
    stopTweens(this.nodeRide);
    this.nodeStory.active = false;
    this.buttonSkip.node.active = false;
    this.bShowYongxing = true;
    this.speed = hurry * SPEED;
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded() || !this.bRun) return;
    const way = this.speed * dt;
    let [left, right]: [Node, Node] =
      this.spriteLoad1.x <= this.spriteLoad2.x ? [this.spriteLoad1, this.spriteLoad2] : [this.spriteLoad2, this.spriteLoad1];
    left.x -= way;
    right.x -= way;
    if (this.bMoveYongxing) this.nodeYX.x -= way;
    if (left.x <= -ROAD_WIDTH) {
      left.x = right.x + ROAD_WIDTH;
      [left, right] = [right, left];
      // The town joins the road where a new piece begins.
      if (this.bShowYongxing && !this.bMoveYongxing) {
        this.bMoveYongxing = true;
        this.nodeYX.x = right.x;
      }
    }
    if (this.bMoveYongxing && this.nodeYX.x <= 0) this.arrive();
  }

  private arrive(): void {
    this.bRun = false;
    this.arrival.run(() =>
      this.drive(1100, () => {
        tween(this.nodeMask)
          .to(0.6, { opacity: 255 })
          .call(() => game.mgrGame.enterGameScene())
          .start();
      }),
    );
  }

  private drive(x: number, done: () => void): void {
    tween(this.nodeCar)
      .to(Math.abs(x - this.nodeCar.x) / this.speed, { x }, ease.sineInOut)
      .call(done)
      .start();
  }
}
