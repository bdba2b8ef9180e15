/*
 * Plays a dream in which the player walks along a road to their future self and talks to them. A
 * splash text comes first; then the player may walk, and the waiting figure calls out at
 * intervals. The button near the figure starts the story, whose end callback records the dream,
 * closes the scene and tells the opener. `bTalking` keeps calls and a second talk from
 * interrupting a story.
 */
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { dreamStage } from './dreamStage';

export interface DreamContext {
  fOnFinished?(): void;
}
const TALK = 19_019_200;
const OPENING = ['深夜—', '正在酣睡的你突然有一种异样的感觉.......', '似乎在做一个奇怪的梦......', '健康+0，饱腹+0'];
const [FADE, READ] = [0.5, 3];
/** Seconds between two calls of the waiting figure, which show the player the way. */
const CALLS_EVERY = 7;
const calls = ['这儿。', '走过来，不远。', '跟着脚印走。', '我等得起，别急。'];

/** The dream in which the player meets their future self on a road. Only the end of their talk ends the dream. */
export abstract class FutureDream extends playlet<ReturnType<typeof dreamStage>, DreamContext>() {
  /** What the future self carries, and where. */
  protected abstract readonly carries: { picture: string; x: number; y: number };
  private called = 0;

  protected override buildUi(): void {
    const { nodeRole, nodeFutureRole } = this;
    this.castPlayer(nodeRole);
    this.look(nodeRole, 'right');
    this.castPlayer(nodeFutureRole, 1.06).play('ty_idle');
    const { picture: path, x, y } = this.carries;
    nodeFutureRole.addChild(picture(path), 1).setPosition(x, y);
    this.letWalk(nodeRole, { left: -690, right: 690, top: 40, bottom: -170 });
    this.nearButtons = [{ button: this.buttonPao.node, target: nodeFutureRole, when: () => !this.bTalking }];
    this.act(this.begin());
  }
  private *begin(): Script {
    const { nodeSplash, labelSplashTip } = this;
    labelSplashTip.string = `${OPENING.join('\n\t\t')}\n\t\t`;
    Object.assign(nodeSplash, { active: true, opacity: 255 });
    labelSplashTip.node.opacity = 0;
    tween(labelSplashTip.node).to(FADE, { opacity: 255 }).start();
    // The wait includes the fade-in, so the full text stands for 3 of these 3.5 seconds. Control
    // is given only after the splash is gone.
    yield this.wait(FADE + READ);
    yield this.fade(nodeSplash, 0, FADE);
    nodeSplash.active = false;
    this.setFree(true);
    this.callOut();
    Timer.callLoop(CALLS_EVERY, () => this.callOut(), this);
  }
  private callOut(): void {
    // `called` grows only when a line is really shown, so a talk skips none. After the fourth
    // line, 4 % 4 leads back to the first.
    if (!this.bTalking && !this.buttonPao.node.active) this.showDialogue(this.nodeFutureRole, calls[this.called++ % calls.length]!, 3, 0, 112);
  }

  private get bTalking(): boolean {
    return DialogBase.CUR_VIEWS.vStoryDialog !== undefined;
  }
  onTouchButtonPao(): void {
    if (this.bTalking || this.bClosing) return;
    this.onMsgDreamRoleMoveEnd();
    game.GameProxy.playStory(TALK, '', null, () => this.wakeUp());
  }
  private wakeUp(): void {
    if (!this.isValid || this.bClosing) return;
    // Recorded before the callback runs, so code there already finds the dream marked as entered.
    game.mgrWorkingRoad.enterFutureDream();
    this.closeDialog(true);
    this.context.fOnFinished?.();
  }
}
