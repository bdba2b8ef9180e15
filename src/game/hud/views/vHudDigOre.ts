/*
 * Drives the controls of the ore mine. Each refresh copies the garden manager's state into the
 * radar, the labels and the video buttons, and lets the lessons teach. A tap on a video button
 * only starts the video; the reward follows when its success message arrives. Two other messages
 * make an ore or a special item fly to the ore button. The lessons and the set of offered videos
 * last for one visit.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { type Lesson, Lessons } from '@/kit/Lessons';
import { askToLeave } from '@/world/work/leaving';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { hudDigging } from '../HudDigging';
import type prefab from './vHudDigOre.prefab';

const { kvideo_peach_garden_free_hoe: FREE_HOE, kvideo_peach_garden_add_time: ADD_TIME } = AD_EVENT_DB_ID;
const HOE = 9301;
const MORE_SECONDS = 60;

/**
 * The fields that fly needs from both config tables. A mapIcon is preferred, and icon is used
 * where there is none.
 */
interface Ore {
  icon: string;
  mapIcon?: string;
}

/**
 * Pairs each hint with its condition. The conditions are closures that ask the garden at every
 * call, so they follow its state after the list is built.
 */
const firstSteps = (): Lesson[] => {
  const { mgrPeachGarden: garden } = game;
  const isNear = () => ['phase2', 'phase3'].includes(garden.getDetectionState());
  const isFound = () => garden.getPits().some((id) => garden.isExposedOrePile(id));
  // The second condition also accepts an exposed pile, so it holds for a player who has found ore
  // even when the state is neither phase2 nor phase3.
  return [
    [() => true, '走一走，“探测”上的灯亮得越多，离矿越近'],
    [() => isNear() || isFound(), '就在附近了，点“探测”'],
    [isFound, '星星底下有矿。站上去，一直点“挖”'],
    [() => garden.getMapItems().length > 0, '蹦出来的石头要捡起来，才算你的'],
  ];
};

/** The ore mine under the peach garden, with the time left and the weight of the ore. */
export class vHudDigOre extends hudDigging<typeof prefab>() {
  protected readonly ground = {
    detect: () => game.mgrPeachGarden.tryExposeOrePile(),
    dig: () => game.mgrPeachGarden.digOre(),
    hoes: { bChangeDigOreTool: true },
  };
  /** Videos offered on this visit, so that statistics count each once. */
  private readonly offered = new Set<string>();

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuccess,
      MSG_FLY_ORE: this.playFlyOre,
      MSG_FLY_ORE_ITEN: this.playFlyOreItem,
    });
  }
  /** The lessons of the first visit. They start from the beginning with each new visit. */
  private lessons?: Lessons;

  /**
   * With lessons undefined, the next refresh builds new ones. Clearing the set lets a video be
   * counted again on the next visit.
   */
  protected override leave(): void {
    this.lessons = undefined;
    this.offered.clear();
  }

  protected override refresh(): void {
    const { mgrPeachGarden } = game;
    // Built by the first refresh of a visit and then kept, so isBeginner is asked once per visit.
    // Anyone else gets an empty list, which also stops the question from being repeated.
    this.lessons ??= new Lessons(mgrPeachGarden.isBeginner() ? firstSteps() : []);
    this.lessons.teach();
    this.radar.show(mgrPeachGarden.getDetectionState());
    // Rounded down to whole units: 59.9 is shown as 59.
    this.labelPeachDigRestTime.string = String(Math.floor(mgrPeachGarden.getRestTime()));
    this.labelOreWeight.string = mgrPeachGarden.handleOreWeight(mgrPeachGarden.getDugOresWeight());
    this.buttonPeachGardenFreeHoe.node.active = this.offer(FREE_HOE);
    // The order matters: once time has been added, offer isn't called, so a hidden button is not
    // counted as an offer.
    this.buttonPeachGardenAddTime.node.active = !mgrPeachGarden.isAddedTime() && this.offer(ADD_TIME);
  }
  /**
   * Tells whether a video can be shown, and reports it to the statistics on the first yes of a
   * visit. Because of that side effect, call it only for a button that will appear if the answer
   * is true.
   */
  private offer(video: string): boolean {
    if (!game.mgrAd.preCheckCanTriggerAdEvent(video)) return false;
    if (!this.offered.has(video)) game.mgrSdk.statisVideoPointEvent(video, 1);
    this.offered.add(video);
    return true;
  }
  /**
   * Gives 5 hoes or 60 more seconds, depending on the video. An event with another id has no
   * effect.
   */
  private onMsgAdvSuccess({ adEventId }: VideoSeen): void {
    if (adEventId === FREE_HOE) game.mgrBag.giveAndShow([[HOE, 5]]);
    else if (adEventId === ADD_TIME) game.mgrPeachGarden.addRestTime(MORE_SECONDS);
  }

  playFlyOre(ore?: { oreId: number; gPos: Point }): void {
    if (ore) this.fly(cfg.get_peach_garden_ore_db(ore.oreId), ore.gPos);
  }
  playFlyOreItem(item?: { itemId: number; gPos: Point }): void {
    if (item) this.fly(cfg.get_peach_garden_mining_special_item_db(item.itemId), item.gPos);
  }
  /** Lets the ore fly into the basket. */
  private fly(ore: Ore | undefined, from: Point): void {
    // An id without a config row has no picture to fly, and an inactive view has no visible
    // target.
    if (!ore || !this.active) return;
    const { node } = this.buttonPeachOre;
    game.mgrTip.showItemGenerateFlyTo(ore.mapIcon ?? ore.icon, 38, 38, from, node.toWorld(), () => CustomTween.scaleElastic(node));
  }

  onTouchButtonPeachGardenFreeHoe(): void {
    game.mgrAd.triggerAdEvent(FREE_HOE, {}, true);
  }
  onTouchButtonPeachGardenAddTime(): void {
    game.mgrAd.triggerAdEvent(ADD_TIME, {}, true);
  }
  onTouchButtonPeachOre(): void {
    game.mgrDirector.openDialog('vPeachGardenDugItemsDialog');
  }
  onTouchButtonExitDigOre(): void {
    askToLeave({ says: '确定要退出挖矿吗', onLeave: () => game.mgrDirector.openDialog('vPeachGardenDigOverDialog') });
  }
}
