/*
 * Shows how much of the town has been won back and leads the player to the battles. Opening the
 * dialog and finishing a stage take the same path: the map is filled in, buildings that have been
 * earned are opened, and the next one worth playing is chosen. A tap on a building chooses it, and
 * a second button goes in. The state itself is kept by the sand table manager; a loop of one
 * second reads from it what can change while the player only looks, such as closing time.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, GUIDE } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { Mending } from '@/kit/mending';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { DialogBase, type DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type { BuildingRow } from '../rows';
import type prefab from './vGameZintHubDialog.prefab';

const ADD_BELIEF = AD_EVENT_DB_ID.kvideo_sand_table_add_belief;
/**
 * The two buildings that are treated apart: the tent opens a dialog of its own, and the well
 * offers a video instead of an entrance.
 */
const [TENT, WELL] = [6, 7] as const;
/** Place for the text about a building: between the houses, where it covers none of them. */
const GAP = { x: -137, y: -164 } as const;
/** Colour of the percentage of a building that is won completely. */
const LIGHT_YELLOW = 0xfff958;
/** Words of the onlookers, by the percentage of battles that are won. */
const SAYS = [
  [0, ['我的招牌呢？', '先吵面馆！', '沙子……也能站这么直。']],
  [1, ['什么时候轮到我家？', '上色了！上色了！', '再吵几句，再吵几句。']],
  [50, ['颜色还差一截，接着吵。', '面馆都冒热气了！', '一半是沙，一半是家。']],
  [100, ['招牌回来了！', '都对，都对，吃面去！', '原来我们住在这么好看的地方。']],
] as const;

/** The sand table with the whole town. Each battle that is won gives a building some of its colours back. */
export class vGameZintHubDialog extends dialog<typeof prefab>() {
  selectBuildingId = 0;

  constructor(context?: DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // Set before unlockPass, which lets the fog fade only if it is still there. If everything was
    // won earlier the fog is simply absent; if the last victory comes while this dialog is open,
    // it drifts away.
    this.nodeWu.active = !game.mgrSandTable.isPassAllStage();
    // Also opens buildings that were won when the player could not come back here, because the page was closed or it was too late.
    this.unlockPass();
    this.refreshStatus();
    Timer.callLoop(1, () => this.refreshStatus(), this);
    if (!game.mgrGuide.isGuideCompleted(GUIDE.sandTable)) {
      game.mgrGuide.registerGuideNode('vGameZintHubDialog.buttonBuilding1Arts', this.buttonBuilding1.node);
      game.mgrGuide.startGuide(GUIDE.sandTable, 0);
    }
    MsgHandler.registerListeners(this, {
      // `mgrSandTable` pays for the video, whatever is on the screen by then.
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // Hides the offer and pays nothing here, since the manager does that.
        if (adEventId === ADD_BELIEF) this.nodeAdReward.active = false;
      },
      MSG_ZINT_FINISH_STAGE: () => this.unlockPass(),
    });
    const point = this.spriteRedPoint6;
    tween(point)
      .to(0.1, { angle: -10 })
      .to(0.2, { angle: 10 })
      .to(0.1, { angle: 0 })
      .to(0.1, { angle: -10 })
      .to(0.2, { angle: 10 })
      .to(0.1, { angle: 0 })
      .delay(0.5)
      .repeat()
      .start();
    this.labelRedPoint6.string = '!';
  }

  /** Returns a part of building `n`. */
  private part<T>(name: string, n: number): T | undefined {
    // Gives undefined for a part that the layout lacks, such as nodeLock1 or nodeEnter7. The type
    // is the caller's claim and isn't checked, so a misspelt name shows up only at run time.
    return Reflect.get(this, `${name}${n}`) as T | undefined;
  }
  private get buildings(): BuildingRow[] {
    return Object.values(cfg.get_building_db_map());
  }
  /** Returns the first open building with a battle that isn't won yet. */
  private nextBuilding(): number {
    const { mgrSandTable } = game;
    // Falls back to building 1 when all open buildings are won completely.
    return (
      this.buildings.find(({ id, bStage }) => bStage && mgrSandTable.isBuildingUnlock(id) && mgrSandTable.getRubClassProgress(id) < 100)?.id ?? 1
    );
  }

  // ——— the map

  private fillMap(): void {
    let all = 0;
    for (const { id, bStage } of this.buildings) {
      if (!bStage) continue;
      const percent = game.mgrSandTable.getRubClassProgress(id);
      all += percent;
      const house = this.part<Mending>('house', id)!;
      // Colours are only ever added: a house at 0.2 with 50 percent won grows to 0.5, and one that
      // is already there isn't animated again.
      if (house.share * 100 < percent)
        tween(house)
          .to(0.9, { share: percent / 100 }, ease.sineInOut)
          .start();
    }
    const stages = this.buildings.filter(({ bStage }) => bStage).length;
    // Picks the last row whose threshold the average reaches: 100, 50, 0, 0 and 0 make 30, so the
    // row from 1 is used. An average of 0.8 still takes the first row, though the faces, which
    // look at the sum, have already changed. At least one building must have battles, as 0 / 0
    // would match no row.
    const [, lines] = SAYS.findLast(([from]) => all / stages >= from)!;
    this.left.say(lines[0], all === 0 ? 'angry' : 'happy');
    this.middle.say(lines[1], 'happy');
    this.right.say(lines[2], all === 0 ? 'wow' : 'smile');
    this.refreshBuildings();
  }
  private refreshBuildings(): void {
    for (const { id, bStage } of this.buildings) {
      const bLocked = !game.mgrSandTable.isBuildingUnlock(id);
      const lock = this.part<Node>('nodeLock', id);
      // Building 1 has no lock in the layout.
      if (lock) lock.active = bLocked;
      if (!bStage) continue;
      this.part<Node>('nodeProgress', id)!.active = !bLocked;
      const percent = game.mgrSandTable.getRubClassProgress(id);
      const label = this.part<Label>('labelRubClassProgress', id)!;
      label.string = `${percent}%`;
      label.node.color = percent === 100 ? LIGHT_YELLOW : color.white;
    }
  }
  private refreshStatus(): void {
    // Skips the whole refresh while a prompt is open, so that the loop doesn't put up the closing
    // notice again each second.
    if (DialogBase.CUR_VIEWS.vPromptDialog) return;
    const { mgrSandTable } = game;
    if (mgrSandTable.isClosed()) game.mgrTip.alertPrompt('提示', '已经太晚了,明天再来沙盘战斗吧!', '好的', () => this.goHome());
    this.spriteRedPoint6.active = mgrSandTable.isHaveNewFighter();
    const bGot = mgrSandTable.isGotFinalReward();
    this.nodeRewarded.active = bGot;
    this.buttonReceiveFinalReward.node.active = !bGot;
  }

  /** Closes this dialog and all that were opened from it. Otherwise the player could still begin a battle in the street. */
  private goHome(): void {
    const { opened } = DialogBase;
    // The newest is closed first. With A, this, B and C opened, C and B go before this one. The
    // slice is a copy, so the loop doesn't depend on what closing does to the list.
    for (const dialog of opened.slice(opened.indexOf(this as unknown as DialogBase) + 1).reverse()) dialog.closeDialog(true);
    this.closeDialog();
  }

  // ——— choosing

  private select(id: number): void {
    this.selectBuildingId = id;
    // A locked building can be chosen too; it then shows how to open it, and its entrance stays
    // hidden.
    const bOpen = game.mgrSandTable.isBuildingUnlock(id);
    for (const { id: n } of this.buildings) {
      this.part<Node>('nodeBuildingActive', n)!.active = n === id;
      const enter = this.part<Node>('nodeEnter', n);
      if (enter) enter.active = n === id && bOpen;
    }
    const row = cfg.get_building_db(id)!;
    this.nodeUnlockDesc.active = !bOpen;
    this.labelUnlockDesc.string = row.unlockDesc;
    this.nodeBuildingDesc.active = id !== WELL;
    if (id !== WELL) this.describe(row);
    const bOffer = id === WELL && bOpen && game.mgrAd.preCheckCanTriggerAdEvent(ADD_BELIEF);
    // Must come before the next line, because it compares with the old state: an offer is counted
    // when it appears, not when the well is tapped again while it is showing.
    if (bOffer && !this.nodeAdReward.active) game.mgrSdk.statisVideoPointEvent(ADD_BELIEF, 1);
    this.nodeAdReward.active = bOffer;
  }
  private describe({ id, name, desc, bStage }: BuildingRow): void {
    this.labelBuildingName.string = name;
    this.labelBuildingDesc.string = desc;
    const { all, won } = game.mgrSandTable.countBattles(id);
    // With 10 battles and 8 won, 2 are left. The tent has no battles and gets an empty line, which
    // is hidden as well.
    this.labelBuildingLeft.string = !bStage ? '' : all > won ? `还有${all - won}场没吵完。` : '都吵明白了。';
    this.labelBuildingLeft.node.active = bStage;
    this.nodeBuildingDesc.setPosition(GAP.x, GAP.y);
  }
  private hop(id: number): void {
    const look = this.part<Node>('nodeBuildingNormal', id)!;
    // Starts from the ground, even if an earlier hop is still in the air.
    look.y = 0;
    tween(look).to(0.12, { y: 14 }, ease.quadOut).to(0.16, { y: 0 }, ease.quadIn).start();
  }
  private onBig(id: number): void {
    this.hop(id);
    this.select(id);
    // Comes after select, which decides whether the video is offered. The hint appears only for an
    // open well without an offer.
    if (id === WELL && game.mgrSandTable.isBuildingUnlock(WELL) && !this.nodeAdReward.active) game.mgrTip.showMsgTip('井里的水刚打过，过会儿再来。');
  }
  onTouchButtonBuildingBig1(): void {
    this.onBig(1);
  }
  onTouchButtonBuildingBig2(): void {
    this.onBig(2);
  }
  onTouchButtonBuildingBig3(): void {
    this.onBig(3);
  }
  onTouchButtonBuildingBig4(): void {
    this.onBig(4);
  }
  onTouchButtonBuildingBig5(): void {
    this.onBig(5);
  }
  onTouchButtonBuildingBig6(): void {
    this.onBig(TENT);
  }
  onTouchButtonBuildingBig7(): void {
    this.onBig(WELL);
  }

  // ——— entering a building

  private enter(buildingId: number): void {
    game.mgrGuide.trySendMsg('vGameZintHubDialog.buttonBuilding.click');
    // The well never gets here, because it has no entrance button.
    if (buildingId === TENT) game.mgrDirector.openDialog('vSandTableLevelUpDialog');
    else game.mgrDirector.openDialog('vGameZintBuildingClassDialog', { buildingId });
  }
  onTouchButtonBuilding1(): void {
    this.enter(1);
  }
  onTouchButtonBuilding2(): void {
    this.enter(2);
  }
  onTouchButtonBuilding3(): void {
    this.enter(3);
  }
  onTouchButtonBuilding4(): void {
    this.enter(4);
  }
  onTouchButtonBuilding5(): void {
    this.enter(5);
  }
  onTouchButtonBuilding6(): void {
    this.enter(TENT);
  }
  onTouchButtonAdReceiveBelief(): void {
    game.mgrAd.triggerAdEvent(ADD_BELIEF);
  }
  onTouchButtonReceiveFinalReward(): void {
    // Refreshes at once, so that the button gives way to the received mark without waiting for the
    // loop.
    if (game.mgrSandTable.receiveFinalReward()) this.refreshStatus();
  }

  // ——— buildings opened by a victory

  private unlockPass(): void {
    // The map is filled before anything is opened, so newly earned buildings still have their
    // locks when playUnlock begins.
    this.fillMap();
    for (const { id, name } of this.buildings) {
      // Buildings that are open already are passed over, so the animation plays once for each
      // opening. A refusal means that the building stays locked.
      if (game.mgrSandTable.isBuildingUnlock(id) || !game.mgrSandTable.tryUnlockbuilding(id, true)) continue;
      this.playUnlock(id, name);
    }
    // Chosen after the unlocking, so that a building opened just now can be the next one.
    this.select(this.nextBuilding());
    if (!game.mgrSandTable.isPassAllStage() || !this.nodeWu.active) return;
    tween(this.nodeWu)
      .to(2, { scale: 3, opacity: 0 })
      .call(() => (this.nodeWu.active = false))
      .start();
  }
  /** Lets the lock of a building rise and fade. */
  private playUnlock(id: number, name: string): void {
    const lock = this.part<Node>('nodeLock', id)!;
    const progress = this.part<Node>('nodeProgress', id);
    // Remembered because the animation moves the lock 20 upwards.
    const { y } = lock;
    lock.active = true;
    // The percentage waits until the lock has gone, as both belong to the same building and would
    // tell opposite things.
    if (progress) progress.active = false;
    tween(lock)
      .to(1, { y: y + 20, opacity: 0 })
      .delay(0.3)
      .call(() => {
        game.mgrTip.showMsgTip(`${name}已成功解锁，快去看看吧！`);
        lock.active = false;
        // Place and opacity are put back while the lock is hidden, so the node is whole if it is
        // ever shown again.
        lock.y = y;
        lock.opacity = 255;
        if (progress) progress.active = true;
      })
      .start();
  }
}
