/*
 * Draws the planted tree in its full, laughing or empty state and handles shaking it.
 * `mgrMoneyTree` decides whether the tree is planted and can be shaken, while `bShaking` covers
 * the time of the animation. A successful shake starts the swing, uses up one shake in the manager
 * and draws the drops. Each drop flies out as a mere picture and becomes a thing on the ground
 * when it lands.
 */
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { thingOnGround } from '@/world/items/thingOnGround';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { random, randomOne } from '@/zvframework/tools/random';

import { part, registerParts } from './pieces';

const REACH: TitlePlace = { interactiveDisX: 100, interactiveDisY: 50, titleOffsetX: 0, titleOffsetY: 120 };
const LEAVES_Z = 100;
const OVER_THE_CROWN = 232;
/** Least health and fullness for shaking the tree. */
const MIN_BODY_VALUE = 20;
/** Where things fall from, the seconds and the height of their fall, and the area in which they land: map units from the foot of the tree. */
const OUT: Point = { x: 0, y: 100 };
const FLIES = 0.3;
const JUMP = 50;
const GROUND = { x: [-80, 80], y: [-80, -10] } as const;
/** Lines of the tickled tree. */
const laughs = ['哈哈哈别挠那儿！', '嘿嘿嘿，再挠要掉叶子了！', '别、别摇了，哈哈！', '痒！痒！给你给你！'];

/** The money tree: it gives things when shaken, and looks like an ordinary tree when it is empty. */
class MoneyTree extends BuildingBase {
  /**
   * True from the start of the swing until its last tween step; it blocks a second shake and keeps
   * the tree looking full.
   */
  private bShaking = false;

  override loadBaseData(): void {
    super.loadBaseData();
    this.opacity = 0;
  }
  private part(name: string): Node {
    return this.resNode!.renderNode.getChildByName(name)!;
  }
  override updateInSight(): void {
    // The parts are children of the loaded picture, so none of them can be looked up before that.
    if (!this.isResLoaded()) return;
    if (!game.mgrMoneyTree.isPlantedMoneyTree()) {
      this.opacity = 0;
      for (const leaf of ['leaf1', 'leaf2']) this.part(leaf).active = false;
      this.hideInteractiveTitle();
      return;
    }
    this.opacity = 255;
    this.dress();
    this.showSpecialInteractiveTitle({ label: '摇晃', kind: 'take', deed: 'deciduous-tree', place: REACH, onClick: () => this.shake() });
  }
  /** Shows the leaves full or empty; they stay full until the last shake has ended. */
  private dress(): void {
    // The last shake can make `isCanShakeTree` false at once, while the leaves are still swinging;
    // `bShaking` bridges that time.
    const bFull = this.bShaking || game.mgrMoneyTree.isCanShakeTree();
    this.part('leaf2').active = bFull;
    this.part('leaf1').active = !bFull;
    this.part('laughing').active = this.bShaking;
    this.part('waiting').active = !this.bShaking && bFull;
    this.part('innocent').active = !bFull;
  }

  private shake(): void {
    const { mgrMoneyTree, mgrPlayerState, mgrTip } = game;
    // During a swing this tip is skipped even if no shake is left, and the last branch then
    // ignores the click. For the body values the limit itself is enough: 19 gives a tip, 20 does
    // not.
    if (!this.bShaking && !mgrMoneyTree.isCanShakeTree()) mgrTip.showMsgTip('等发财树长一段时间吧!');
    else if (mgrPlayerState.getStateNumByType(E_PLAYER_STATE.healthy) < MIN_BODY_VALUE) mgrTip.showMsgTip('我好像不太健康, 赶紧去看看吧!');
    else if (mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) < MIN_BODY_VALUE) mgrTip.showMsgTip('现在太饿了, 还是先去吃点东西吧!');
    else if (!this.bShaking) {
      this.swing();
      mgrMoneyTree.shakeTree();
      const { dropMoneyNum, dropId } = mgrMoneyTree.baseConfig;
      // Each draw may yield several things, so the lists are joined. If three draws yield two
      // things each, six fly out.
      const draws = Array.from({ length: random(...dropMoneyNum) }, () => game.mgrDrop.drop(dropId)).flat();
      for (const { itemId, amount } of draws) this.flyOut(itemId, amount);
    }
  }
  private swing(): void {
    this.bShaking = true;
    this.dress();
    game.mgrSound.play(SOUND.treeGiggle);
    this.playBubble(randomOne(laughs)!, 'normal', { offsetY: OVER_THE_CROWN });
    const leaves = this.part('leaf2');
    // Ends a tween still running on the leaves, so that two of them never turn the same node.
    stopTweens(leaves);
    const swing = tween(leaves);
    // Six turns of 0.1 seconds and the return of 0.05 make a swing of 0.65 seconds.
    for (const angle of [3, -3, 3, -3, 3, -3]) swing.to(0.1, { angle });
    swing
      .to(0.05, { angle: 0 })
      .call(() => {
        this.bShaking = false;
        // Without this second call the empty look after the last shake would have to wait for the
        // next update in sight.
        this.dress();
      })
      .start();
  }
  private flyOut(itemId: number, amount: number): void {
    // One above the leaves, so that things fall in front of the crown.
    const node = this.resNode!.addChild(thingOnGround(itemId), LEAVES_Z + 1).setPosition(OUT.x, OUT.y);
    const [x, y] = [random(...GROUND.x), random(...GROUND.y)];
    tween(node)
      .jump(FLIES, { x, y }, JUMP)
      .call(() => {
        game.mgrSound.play(SOUND.fruitLands);
        // The landing point is relative to the tree, but the ground needs map positions. For a
        // tree at 2000, 100 and a landing point of -30, -50, the thing lies at 1970, 50.
        game.mgrGarbage.addGarbage(this.x + x, this.y + y, itemId, amount, -1, game.mgrGameTimer.getCurDayIndex() + 1);
        GameController.ins?.role?.playBubble(randomOne(game.mgrMoneyTree.baseConfig.words)!);
      })
      .removeSelf()
      .start();
  }
}

BuildingBase.registerNpcLogicEntity('MoneyTree', MoneyTree);

const leaves = (name: string): Node => {
  const node = part(name, name, 0, 34, 0);
  // `registerParts` passes this on as the order of the child, which keeps the leaves above the
  // trunk and the faces.
  node.zIndex = LEAVES_Z;
  return node;
};
registerParts('MoneyTree', () => [
  part('trunk', 'trunk', 0, -8, 0),
  ...['waiting', 'laughing', 'innocent'].map((face) => part(face, face, 0, 52)),
  leaves('leaf1'),
  leaves('leaf2'),
]);
