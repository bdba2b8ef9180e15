import { live_type } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';
import { Errands } from './Errands';

/** By the number of a counter: the place where the player asks for its goods, and the words. */
const counters: Readonly<Record<number, readonly [place: string, words: string]>> = {
  7: ['NPCStore', '看看货架'],
  16: ['NPCFishMan', '买渔具'],
  17: ['BuildingRepair', '挑辆车'],
  24: ['BuildingBookshop', '旧书和观星镜'],
  25: ['BuildingJewelryShop', '看看柜台'],
};

const SMALL_HOUSE = 1;
const BEDROOM = 1;
/** The house on the family's own land. */
const COTTAGE = 1;
const CAMP_BED = 104_004_025;

/** Errands in shops: buys things that the player wishes for, and beds for family members who sleep on the floor. */
export class Shopper extends Errands {
  readonly deeds: Errands['deeds'] = {
    MSG_BEDS_MISSING: () => this.makeBeds(),
  };

  private async makeBeds(): Promise<boolean> {
    const { play, game } = this;
    const { missing, toBuy, price } = game.mgrHouseDecoration.getMissingBeds()!;
    if (play.gold < price || (toBuy > 0 && !(await this.visit('BuildingFurnitureShop', '看家具')))) return false;
    for (let i = 0; i < toBuy; i++) {
      await play.tap('vFurnitureShopDialog/行军床');
      await play.step(0.5);
      await play.tap('vPromptDialog/确定');
      await play.step(1);
    }
    play.closeAll();
    // Puts up the beds, as the player does in the furniture editor. Beds that the family has left in the town house are taken along.
    const { mgrHouseBuy, mgrHouseDecoration, mgrHouseManor } = game;
    const bOnOwnLand = mgrHouseBuy.getParentsLiveType() === live_type.manor;
    const houseId = mgrHouseBuy.getHaveHouseIdByType(SMALL_HOUSE)!;
    const left = bOnOwnLand ? Object.values(mgrHouseDecoration.getHouseData(houseId)).flat() : [];
    for (const { idx, furnitureId } of left) if (furnitureId === CAMP_BED) mgrHouseDecoration.deleteHouseData(idx);
    const [home, id] = bOnOwnLand ? [mgrHouseManor, COTTAGE] : [mgrHouseDecoration, houseId];
    const beds = Math.min(missing, this.has(CAMP_BED));
    for (let i = 0; i < beds; i++) home.addHouseData(id, BEDROOM, CAMP_BED, 100 * i, 100, 1);
    await play.live({ seconds: 3 });
    return true;
  }

  /** Buys a thing. `from`: the place to which its step on the task card leads. */
  async buy(itemId: number, price: number, from = ''): Promise<boolean> {
    const { play } = this;
    const { mgrCataclysm2, mgrCataclysm3 } = this.game;
    if (itemId === ItemConst.ITEM_ID_AMBASSADOR) return mgrCataclysm2.contributeMoney(price);
    if (itemId === ItemConst.ITEM_ID_REBUILDING_MEDAL) return mgrCataclysm3.contributeMoney(price);
    const offer = this.rows('fix_NPC_option_db').find(({ effects }) => JSON.stringify(effects).includes(`[${itemId},1]`));
    if (offer?.effects[0]?.do === 'ask') {
      if (!(await this.visit(from, offer.name))) return false;
      await this.tapAway('vPromptDialog/好');
      await play.settle();
      play.closeAll();
      return this.has(itemId) > 0;
    }
    const good = this.rows('npc_shop_db').find((row) => row.itemId === itemId && row.type in counters);
    if (good) {
      if (!(await this.visit(...counters[good.type]!))) return false;
      play.view('vGeneralShopDialog').showGood(good);
      await play.tap('vGeneralShopDialog/buttonBuy');
    } else if (this.rows('role_cloth_db').some(({ id }) => id === itemId)) {
      if (!(await this.visit('Buildingclothes', '买件衣服'))) return false;
      // Does the same as a tap on the hanger of these clothes.
      const { choose } = play.view('vClothDialog') as unknown as { choose(id: number): void };
      // The first tap on expensive clothes only tries them on.
      for (let taps = 0; taps < 2; taps++) choose.call(play.view('vClothDialog'), itemId);
    } else {
      // Everything else is bought online. The parcel comes at once here.
      play.gold -= price;
      this.game.mgrBag.addItemAmount(itemId, 1, '', false, { price });
    }
    await play.settle();
    play.closeAll();
    return this.has(itemId) > 0;
  }
}
