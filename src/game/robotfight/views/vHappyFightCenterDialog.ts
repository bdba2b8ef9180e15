/*
 * Shows the player's robot at home with a random line to say, and leads on to the other dialogs.
 * The whole screen is set up once its resources have loaded; after that the buttons only open a
 * dialog by its name or ask mgrHappyFight to start the training.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomOne } from '@/zvframework/tools/random';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import { pictures, robots } from './preload';
import type prefab from './vHappyFightCenterDialog.prefab';

/** Setting of the host that gives testers all props and items for robots. */
const TEST_MODE = 'b_driving_douyin_switch';
/** Lines of the robots, by robot. */
const moods: Record<number, readonly string[]> = {
  1: ['外卖不是我点的。', '门关好，别漏风。', '今天零下十八度，舒服。'],
  2: ['嘀——保温中。', '抱一下，就一下。', '再焖五分钟。'],
  3: ['一二三四，再来一次。', '邻居说，小点声。', '今晚八点，广场见。'],
  4: ['刚才播到哪儿了？', '没信号，拍我两下。', '这一集我看过。'],
  5: ['收您一百，找您……', '抽屉有点紧。', '今天还没开张。'],
};

/** The player's robot at home, with the ways to training, tower, prizes and food. */
export class vHappyFightCenterDialog extends dialog<typeof prefab>() {
  override _getPreloadRess() {
    return [...pictures('game/robothall/yard', 'game/robothall/bench'), ...robots()];
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrHappyFight, mgrSdk } = game;
    // With the setting at 1 the amounts are added each time this method runs, on top of what the
    // player has.
    if (mgrSdk.getCopNumberValueByKey(TEST_MODE) === 1) {
      mgrHappyFight.debugAddAllSupply(10_000);
      mgrHappyFight.debugAddAllProp(100);
      game.mgrItems.addItemAmount(ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD, 100_000, '');
      game.mgrItems.addItemAmount(ItemConst.ITEM_ID_PET_GENE, 10_000, '');
    }
    CustomTween.rotateForever(this.nodeBtnUpgradeRewardRotate);
    // The steps add up to 4 − 8 + 8 − 8 + 4 = 0, so the button doesn't drift as the swing of 4
    // seconds repeats.
    tween(this.nodeBtnRobotInfo).by(0.5, { y: 4 }).by(1, { y: -8 }).by(1, { y: 8 }).by(1, { y: -8 }).by(0.5, { y: 4 }).repeat().start();
    const robotId = mgrHappyFight.getRobotId();
    const robot = cfg.get_robot_db(robotId);
    this.labelSays.string = randomOne(moods[robotId]) ?? '';
    // When the config has no robot for the id, the bubble is hidden instead of being shown without
    // a line.
    this.nodeSays.active = robot !== undefined;
    this.nodeRobotRoot.show(robot?.spine ?? '');
  }
  private open(view: ViewName): void {
    game.mgrDirector.openDialog(view);
  }
  onTouchButtonProp(): void {
    this.open('vHappyFightLotteryDialog');
  }
  onTouchButtonRobotInfo(): void {
    this.open('vHappyFightRobotInfoDialog');
  }
  onTouchButtonSupply(): void {
    this.open('vHappyFightSupplyDialog');
  }
  onTouchButtonTower(): void {
    this.open('vHappyFightTowerDialog');
  }
  onTouchButtonUpgradeReward(): void {
    this.open('vHappyFightLevelRewardDialog');
  }
  onTouchButtonTrain(): void {
    game.mgrHappyFight.tryEnterTrain();
  }
}
