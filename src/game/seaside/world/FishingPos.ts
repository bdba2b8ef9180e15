import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { MIN_Z } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { spendToEarn } from '@/world/work/takeTime';
import { weakTip } from '@/world/work/weakTip';
import { game } from '@/zvframework/game';
import { leadTo, wanderers } from '@/zvframework/leadTo';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { FISH_FEE } from '../mgrFishing';
import type { FishingWatersRow } from '../rows';

/** Hour after which the player can't sit down at the water. */
const LATE = 21;
/** Minutes before `LATE` in which the game asks before it takes the fee, because hardly anything bites so late. */
const LAST_MINUTES = 30;
const NO_ROD = '还没有鱼竿！';
/** The only action at a fishing place. */
const FISH = { id: 0, name: '开始钓鱼', effects: [] };
/** The man on the map who sells rods. */
const SELLER = 'NPCFishMan';
/** Height of the place's name, above the head of a person who stands at the place. */
const LABEL_HEIGHT = 100;

/** Why the player can't fish now; null if they can. */
function refusal(): string | null {
  const why = trips.busyTip ?? weakTip();
  if (why) return why;
  if (game.mgrGameTimer.getHour() > LATE) return '现在太晚了!';
  return game.mgrFishing.getFishRodId() ? null : NO_ROD;
}

/** A place where the player can fish. */
class FishingPos extends BuildingBase {
  private get row(): FishingWatersRow | undefined {
    return cfg.get_fishing_waters_db(this.id);
  }

  /** Drawn on the ground, below everything else. */
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
  override updateInSight(): void {
    const { row } = this;
    if (!row) return;
    // The fishing place is hidden while the player fishes there.
    this.opacity = GameController.ins?.role?.parts.fishing.isFishing() ? 0 : 255;
    this.showSpecialInteractiveTitle({
      label: row.name,
      kind: 'talk',
      place: { interactiveDisX: 100, interactiveDisY: 50, titleOffsetX: 0, titleOffsetY: LABEL_HEIGHT },
      onClick: () => this.enter(row),
    });
  }

  private enter(row: FishingWatersRow): void {
    if (!Condition.holds(row.condition, row.name)) {
      game.GameProxy.playStory(row.lockStoryId);
      return;
    }
    const why = refusal();
    if (why) {
      game.mgrTip.showMsgTip(why);
      if (why === NO_ROD) GameController.ins?.role?.playBubble('海边的鲁伯有竿卖。');
      return;
    }
    const bPayed = game.mgrFishing.isPayedFishPosToday();
    const bTask = game.mgrPlot.getMeant('FishingPos', [FISH]) === FISH;
    const options = [{ content: bPayed ? FISH.name : `${FISH.name}[${FISH_FEE}块]`, bTask }, { content: '离开' }];
    game.GameProxy.playStory(
      row.unlockStoryId,
      '',
      options,
      (number) => number === 1 && this.askLate(() => spendToEarn(bPayed ? 0 : FISH_FEE, () => this.sitDown(row))),
    );
  }

  private askLate(sit: () => void): void {
    const { mgrFishing, mgrGameTimer, mgrTip } = game;
    const minutes = Math.ceil(60 * (LATE - mgrGameTimer.getHour()));
    if (mgrFishing.isPayedFishPosToday() || minutes > LAST_MINUTES) sit();
    else mgrTip.alertLoss('提示', `离九点只剩${minutes}分钟，钓位照收${FISH_FEE}块。还坐下吗？`, '明天再来', '坐下', sit);
  }
  /** Takes the fee, once a day for all waters together, and sits the player down. */
  private sitDown({ stand: [x, y] }: FishingWatersRow): void {
    const { mgrBag, mgrFishing, mgrTip } = game;
    if (!mgrFishing.isPayedFishPosToday()) {
      if (!mgrBag.pay(FISH_FEE, ITEM_REASON_DB_ID.fishingFee)) {
        mgrTip.showMsgTip('钱不够!');
        return;
      }
      mgrFishing.setFishPosPayed();
    }
    const pos: Point = { x: this.x + x, y: this.y + y };
    MsgHandler.sendMsg(MESSAGE.MSG_START_FISH, { id: this.id, pos });
  }
}

BuildingBase.registerNpcLogicEntity('FishingPos', FishingPos);

trips.add({
  name: 'fishing',
  isOn: () => GameController.ins?.role?.parts.fishing.isFishing() ?? false,
  hud: 'bFishing',
  // A catch is shown only after a teleport, not when the night ends the fishing.
  end: (reason) => GameController.ins?.role?.parts.fishing.endFishing(reason === 'teleport'),
});
// Registered after the trip `fishing`, which therefore ends first: a fish still on the line counts for the challenge.
trips.add({
  name: 'fishChallenge',
  isOn: () => GameController.ins?.role?.parts.fishing.isInFishChallenge() ?? false,
  end: (reason) => reason !== 'teleport' && GameController.ins?.role?.parts.fishing.breakOffFishChallenge(),
});
/** Leads the player to the water. A player without a rod is led to the seller of rods first. */
wanderers.FishingPos = {
  where: () => game.mgrGame.getWayTo(game.mgrFishing.getFishRodId() ? 'FishingPos' : SELLER),
  here: '就是这儿，走几步看看',
  price: () => game.mgrFishing.priceToFish(),
  buys: () => game.mgrFishing.rodToBuy(),
  atHand: () => {
    if (game.mgrFishing.getFishRodId()) return false;
    game.mgrTip.showMsgTip('先去鲁伯那儿买根鱼竿');
    leadTo(SELLER);
    return true;
  },
};
