/*
 * Shows the chosen figure and lets the tester pick its animations, change the speed and jump
 * within an animation. A chosen figure may still have to load; after that its animation names fill
 * the second list, the first one plays and the current speed is applied. `timeScale` holds the
 * page's speed, which is kept from figure to figure and restored after a jump. `update` refreshes
 * the readings.
 */
import { cfg } from '@/cfg';
import { engine, FRAME } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import { SLIDE } from '@/engine/slider';
import { game } from '@/zvframework/game';
import type { SpineRow } from '@/zvframework/mgrDirector';
import type { Spine } from '@/zvframework/Spine';
import { scene } from '@/zvframework/view/view';
import { ChoiceList } from '../ChoiceList';
import { Stage } from '../Stage';
import type prefab from './TestSpine.prefab';

/** Speed factor at the end of the slider. Its middle is the normal speed. */
const MAX_SPEED = 2;

/** Shows all figures with their animations. The space key pauses them. */
export class TestSpine extends scene<typeof prefab>() {
  selectedSpineId: string | null = null;
  time = platform.now();
  updateTime = 0;
  recordTimes: number[] = [];
  timeScale = 1;
  private stage!: Stage<Spine>;
  private animations!: ChoiceList<string>;

  override onResourceLoaded(): void {
    Reflect.set(globalThis, 'TestSpine', this);
    this.stage = new Stage(this.nodeStage);
    this.animations = new ChoiceList<string>(this.layoutListAnim, [], { textOf: (name) => name, choose: (name) => this.stage.shown?.play(name) });
    new ChoiceList<SpineRow>(this.layoutList, Object.values(cfg.get_spine_db_map()), {
      textOf: ({ id, jsonFileName }) => `${id}-${jsonFileName.split('/').at(-1)}`,
      choose: ({ id }) => this.onSelectSpineId(id),
    });
    this.sliderTimeScale.progress = 1 / MAX_SPEED;
    this.sliderTimeScale.node.on(SLIDE, (share: number) => this.setTimeScale(share * MAX_SPEED), this);
    this.sliderPlay.node.on(SLIDE, (share: number) => this.goTo(share), this);
    // Space pauses at any speed other than 0. From 0 it goes on at normal speed, not at the one
    // before the pause.
    engine.on(FRAME.keyDown, (key: string) => key === ' ' && this.setTimeScale(this.timeScale ? 0 : 1), this);
  }

  onSelectSpineId(id: string): void {
    this.selectedSpineId = id;
    this.labelTitle.string = id;
    const spine = game.mgrPool.get('spine', id);
    this.stage.show(spine);
    spine?.waitLoadingFinished(() => {
      // Loading may end after another figure was chosen or the page was closed. The late names
      // must not replace the newer list then.
      if (this.selectedSpineId !== id || !this.isValid) return;
      const names = Object.keys(spine.skeleton.data?.animations ?? {});
      this.animations.setDatas(names);
      if (names[0]) spine.play(names[0]);
      this.setTimeScale(this.timeScale);
    });
  }

  private setTimeScale(scale: number): void {
    this.timeScale = scale;
    this.stage.shown?.setTimeScale(scale);
    this.labelProgressTimeScale.string = `× ${scale.toFixed(2)}`;
  }
  /** Jumps to a point of the animation. `share`: 0 to 1 of its length. */
  private goTo(share: number): void {
    const skeleton = this.stage.shown?.skeleton;
    if (!skeleton) return;
    const length = skeleton.lengthOf(skeleton.animation);
    // Starts the animation again from its beginning, as `advance` moves on by a distance. The
    // factor is 1 meanwhile, so a share of 0.5 in an animation of 2 seconds moves it by 1 second
    // even while the page is paused.
    skeleton.setAnimation(skeleton.animation, skeleton.loop);
    skeleton.timeScale = 1;
    skeleton.advance(share * length);
    skeleton.timeScale = this.timeScale;
  }
  /** Notes the current time in the animation, for events at that moment. */
  onTouchButtonRecord(): void {
    if (!this.stage.shown) return;
    // Keeps the last three times and adds the new one, so at most four are shown.
    this.recordTimes = [...this.recordTimes.slice(-3), this.stage.shown.skeleton.time];
    this.labelArrRecordTime.string = this.recordTimes.map((time) => time.toFixed(2)).join(' ');
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this.updateTime += dt;
    this.labelTime.string = `${this.updateTime.toFixed(1)} 秒`;
    const skeleton = this.stage.shown?.skeleton;
    if (skeleton) this.labelProgressPlay.string = `${skeleton.time.toFixed(2)} / ${skeleton.lengthOf(skeleton.animation).toFixed(2)}`;
  }

  protected override onDestroy(): void {
    // The engine outlives the page, so the key listener has to be removed here. The page may close
    // before its loading ends, when there is no stage yet.
    engine.offTarget(this);
    this.stage?.clear();
    super.onDestroy();
  }
}
