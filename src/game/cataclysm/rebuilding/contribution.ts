import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { disaster } from '../disaster';
import type { ContributionStageRow } from '../rows';

interface Purpose {
  record(): { contributeMoeny: number; receivedContrubuteStageIds: number[] };
  stages(): readonly ContributionStageRow[];
  /** The item that the player gets once `needMoney` 元 are donated. */
  badge: number;
  needMoney(): number;
  /** Number of loads that the player has handed in: loads count as donations, too. */
  handedIn(): number;
  save(): void;
}

/** `money`: 元 for one point. `load`: points for each load of material. */
const WORTH = { money: 100, load: 10 } as const;

/** Donations for the town. There are two collections with the same rules: for houses, and for food and clothing. */
function collection({ record, stages, badge, needMoney, handedIn, save }: Purpose) {
  const find = (stageId: number) => stages().find((stage) => stage.stageId === stageId);
  const calcContributionValue = (): number => record().contributeMoeny / WORTH.money + handedIn() * WORTH.load;
  /** 元 missing until a stage is reached. */
  const getMissingFor = ({ points }: ContributionStageRow): number => Math.max(0, Math.ceil(exact((points - calcContributionValue()) * WORTH.money)));
  const nextStage = (amount = 0) => stages().find((stage) => getMissingFor(stage) > amount);
  const isReceivedContributeReward = (stageId: number): boolean => record().receivedContrubuteStageIds.includes(stageId);
  /** Whether the stage is open. Each stage opens when the reward of the stage before is taken. */
  function isUnlockContributeReward(stageId: number): boolean {
    const at = stages().findIndex((stage) => stage.stageId === stageId);
    return at === 0 || (at > 0 && isReceivedContributeReward(stages()[at - 1]!.stageId));
  }
  return {
    stages,
    needMoney,
    isReceivedContributeReward,
    isUnlockContributeReward,
    getContributedMoney: (): number => record().contributeMoeny,
    /** 元 that the player still has to donate for the badge. */
    getMissingMoney: (): number => Math.max(0, needMoney() - record().contributeMoeny),
    calcContributionValue,
    getMissingFor,
    /** Tells what a sum would bring, before the player gives it. */
    tellGift(amount: number): string {
      const next = nextStage(amount);
      const rest = next && formatNumToStr(getMissingFor(next) - amount);
      if (amount <= 0) return next ? `再捐${rest}块，领下一份谢礼` : '谢礼都够了，再捐是心意';
      const reached = stages().filter((stage) => getMissingFor(stage) > 0 && getMissingFor(stage) <= amount).length;
      const points = `贡献+${Math.floor((10 * amount) / WORTH.money) / 10}`;
      return reached > 0 ? `${points}，多领${reached}份谢礼` : next ? `${points}，离下一份谢礼还差${rest}块` : `${points}，谢礼都够了，这是心意`;
    },
    /** Returns the thanks of the people for whom the next stage collects. */
    getThanks: (): string => (nextStage() ?? stages().at(-1)!).thanks,
    contributeMoney(amount: number): boolean {
      const { mgrBag, mgrTip } = game;
      if (!Number.isInteger(amount) || amount <= 0) return false;
      if (!mgrBag.pay(amount, ITEM_REASON_DB_ID.purchase)) return game.mgrTip.refuse('余额不足！');
      record().contributeMoeny += amount;
      if (record().contributeMoeny >= needMoney() && mgrBag.getItemAmountIncludeWarehouse(badge) <= 0) mgrBag.giveAndShow([[badge, 1]]);
      mgrTip.showMsgTip('捐献成功！');
      save();
      return true;
    },
    tryReceiveContributeReward(stageId: number): boolean {
      const stage = find(stageId);
      if (!stage || isReceivedContributeReward(stageId) || !isUnlockContributeReward(stageId)) return false;
      if (!Condition.holds(stage.condition, `contribution stage ${stageId}`)) return false;
      record().receivedContrubuteStageIds.push(stageId);
      game.mgrBag.giveAndShow(stage.rewards);
      save();
      return true;
    },
  };
}

export type Collection = ReturnType<typeof collection>;

const loads = (): number => Object.values(disaster.flood.rebuildingInfo).reduce((sum, { submitCount }) => sum + submitCount, 0);

export const forHouses = collection({
  record: () => disaster.flood,
  stages: () => Object.values(cfg.get_rebuilding_contribution_stage_db_map()),
  badge: ItemConst.ITEM_ID_AMBASSADOR,
  needMoney: () => cfg.get_cataclysm2_base_config_db(1)!.contributeGetNeedMoney,
  handedIn: loads,
  save: () => game.mgrCataclysm2.saveRecord(),
});
export const forTheTable = collection({
  record: () => disaster.farmland,
  stages: () => Object.values(cfg.get_food_and_clothing_contribution_stage_db_map()),
  badge: ItemConst.ITEM_ID_REBUILDING_MEDAL,
  needMoney: () => cfg.get_cataclysm3_base_config_db(1)!.contributeGetNeedMoney,
  handedIn: () => disaster.farmland.submitedIds.length,
  save: () => game.mgrCataclysm3.saveRecord(),
});
