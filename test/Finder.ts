/*
 * Plays the trips of a treasure hunter with taps, moves and waits on the running game. Each entry
 * of `deeds` leads to a private method that goes to a place through `visit` and works through what
 * opens there. Some methods first fetch what they lack: the examination buys an antique, the cut
 * buys a raw stone, and the sale of jade falls back to a cut. The class keeps no progress between
 * calls, so a method reads the bag, the gold and the lists from the game each time.
 */
import type { Pit } from '@/game/museum/mgrMuseum';
import { ItemConst } from '@/zvframework/ItemConst';
import { Errands } from './Errands';

const [MUSEUM, DEALER, PAVILION, STONES] = ['BuildingMuseum', 'NPCantiquerian', 'Buildingjianbaoge', 'BuildingStoneShop'] as const;
/** Places on the screen: the first stone beside the saw, and the first jade at the counter. */
const [FIRST_STONE, FIRST_JADE] = [
  { x: 66, y: 440 },
  { x: 80, y: 386 },
];

/** Errands of a treasure hunter: digs under the museum, buys and examines antiques, and cuts raw stones for jade. */
export class Finder extends Errands {
  /**
   * One trip under the museum serves two keys, and so does one cut. Asking for either key runs the
   * whole trip again.
   */
  readonly deeds: Errands['deeds'] = {
    MSG_MUSEUM_ENTER_UNDERFLOOR: () => this.fallAndDig(),
    MSG_MUSEUM_DIG_RELIC: () => this.fallAndDig(),
    MSG_MUSEUM_IDENTIFY_RELIC: () => this.atTheDesk('鉴定', 'vMuseumIdentifyDialog'),
    MSG_MUSEUM_DONATE_RELIC: () => this.atTheDesk('捐赠', 'vMuseumDonateDialog'),
    MSG_FINISH_TREASURE_IDENTIFY: () => this.lookClosely(),
    MSG_GAMBLE_STONE_CUT: () => this.cut(),
    MSG_GAMBLE_STONE_CUT_JADE: () => this.cut(),
    MSG_GAMBLE_STONE_SELL_JADE: () => this.sellJade(),
    MSG_GAMBLE_BUA_RAW_STONE: () => this.buyStone(),
  };

  // ——— the museum

  private async fallAndDig(): Promise<boolean> {
    const { play, game } = this;
    if (!(await this.visit(MUSEUM, '进展厅'))) return false;
    await play.live({ seconds: 3 });
    const { mgrMuseum } = game;
    const role = play.world.role!;
    role.move2Pos(game.mgrGame.getWayTo('MuseumHole')!);
    // Being in the cave area isn't enough: the role must also be fully visible and no longer
    // falling, or the steps below would start in the middle of the fall.
    await play.until('the cave', () => mgrMuseum.bInCollapseArea && role.opacity === 255 && !role.bInFalling2, 40);
    // The detector is used only while no pit is known and one is left in the bag, three times at
    // most. Without a detector the loop is skipped, and the trip goes on without digging unless a
    // pit is known already.
    for (let tries = 0; !mgrMuseum.getPitInfo() && this.has(ItemConst.ITEM_ID_CULTURAL_RELIC_DETECTOR) > 0 && tries < 3; tries++) {
      await play.tap('vHudDigMuseum/buttonDetector');
      await play.live({ seconds: 2 });
    }
    const pit = mgrMuseum.getPitInfo();
    if (pit) await this.dig(pit);
    const ladder = game.mgrGame.getWayTo('CaveLadder')!;
    role.setPosition(ladder.x, ladder.y - 40);
    await play.live({ seconds: 1 });
    await play.tap('梯子');
    await play.tap('爬上去');
    await play.until('daylight', () => !mgrMuseum.bInCollapseArea, 20);
    // True means that the trip down and up was made, even if there was no pit to dig.
    return true;
  }
  private async dig(pit: Pit): Promise<void> {
    const { play } = this;
    play.world.role!.setPosition(pit.x + 50, pit.y);
    await play.live({ seconds: 1 });
    // Four strokes with three seconds after each, so the digging takes at least 12 seconds before
    // the find is looked at.
    for (let i = 0; i < 4; i++) {
      await play.tap('vHudDigMuseum/buttonDig');
      await play.live({ seconds: 3 });
    }
    await play.tap('vHud/查看');
    await play.live({ seconds: 1 });
    play.closeAll();
  }
  /** At the museum's desk: opens a dialog, and hands in the first thing on its list. */
  private async atTheDesk(words: string, view: 'vMuseumIdentifyDialog' | 'vMuseumDonateDialog'): Promise<boolean> {
    const { play } = this;
    if (!(await this.visit(MUSEUM, words))) return false;
    await play.settle();
    // Things on the list are recognised by their amount: `x2` fits the pattern, `2` doesn't. The
    // same text can stand elsewhere on the screen, so it must also be found inside this dialog's
    // list.
    const held = play.texts().find((text) => /^x\d+$/.test(text) && play.shows(`${view}/nodeList/${text}`));
    if (!held) throw new Error(`nothing for ${words}`);
    await play.tap(`${view}/nodeList/${held}`);
    await play.tap(`${view}/buttonOne`);
    await play.live({ seconds: 6 });
    play.closeAll();
    return true;
  }

  // ——— old things

  private async lookClosely(): Promise<boolean> {
    const { play, game } = this;
    // A function rather than a value, because the list must be searched again after `buyAntique`
    // has added to it.
    const unknown = () => game.mgrSalvage.getAllTreasureItems().find(({ param }) => !param.bIdentify);
    if (!unknown() && !(await this.buyAntique())) return false;
    if (!(await this.visit(PAVILION, '鉴定宝物'))) return false;
    const dialog = play.view('vTreasureIdentifyDialog');
    dialog.onClickItem(unknown()!);
    await play.tap('vTreasureIdentifyDialog/buttonIdentify');
    await play.until('the words', () => !dialog.bInIdentify, 10);
    play.closeAll();
    return true;
  }
  /** Buys the cheapest antique of the day, after questions about its flaws. */
  private async buyAntique(): Promise<boolean> {
    const { play, game } = this;
    const offers = game.mgrAntique.getCurAntiqueInfo();
    // Sold antiques stay in the array as Infinity, so that an index still matches its button.
    // Prices of 800, sold and 500 give the least price 500 at index 2, which is `buttonItem3`.
    const prices = offers.map(({ price, bBuyed }) => (bBuyed ? Infinity : price));
    const least = Math.min(...prices);
    // Spends at most half of the gold. If everything is sold, or nothing is offered, the least
    // price is Infinity and this returns false too.
    if (least > play.gold / 2 || !(await this.visit(DEALER, '看古董'))) return false;
    await play.tap(`vAntiqueSelectDialog/buttonItem${prices.indexOf(least) + 1}`);
    await play.tap('vPromptDialog/确定');
    await play.appears('vAntiqueAskDialog', 5);
    await play.step(1);
    const view = play.view('vAntiqueAskDialog');
    await this.playOn(
      () => view.buttonBuy.node.active,
      async () => {
        // While the button is hidden no question can be asked, so this frame passes without a tap.
        if (!view.buttonAsk.node.active) return;
        const { uuid, asked } = game.mgrAntique.getDeal()!;
        const marks = game.mgrAntique.getMarks(uuid);
        // Looks for a mark on the side that faces the player and that hasn't been asked about. The
        // search runs over the full list, because `fOnChosen` gets the index in it.
        const next = marks.findIndex(({ id, bBack }) => bBack === view.thing.bBack && !asked.includes(id));
        // This side has no open questions left. After the flip a later frame searches the marks of
        // the other side.
        if (next < 0) {
          await play.tap('vAntiqueAskDialog/buttonFlip');
          return;
        }
        view.thing.fOnChosen!(next);
        await play.step(0.1);
        await play.tap('vAntiqueAskDialog/buttonAsk');
      },
    );
    await play.tap('vAntiqueAskDialog/buttonBuy');
    await play.appears('vGetTreasureItemDialog', 6);
    await play.tap('vGetTreasureItemDialog/buttonSure');
    await play.live({ seconds: 2 });
    play.closeAll();
    return true;
  }

  // ——— stones

  private async buyStone(): Promise<boolean> {
    const { play, game } = this;
    if (!(await this.visit(STONES, '挑原石'))) return false;
    const { mgrGambleStones } = game;
    const left = Object.keys(mgrGambleStones.dailySellStonesInfor)
      .map(Number)
      .find((index) => {
        // `stoneInfor` is read only for stones that aren't sold yet. A price equal to the gold
        // still counts as affordable.
        const { bBuy, stoneInfor } = mgrGambleStones.getDailySellStoneInfor(index);
        return !bBuy && stoneInfor!.price <= play.gold;
      });
    if (left === undefined) return false;
    // Does the same as a tap on the stone.
    (play.view('vBuyStoneInShopDialog') as unknown as { choose(index: number): void }).choose(left);
    await play.step(0.2);
    // The count before the tap shows whether the purchase went through: if the number of stones
    // hasn't grown, the deed has failed.
    const before = mgrGambleStones.getAllStones().length;
    await play.tap('vBuyStoneInShopDialog/buttonBuy');
    play.closeAll();
    return mgrGambleStones.getAllStones().length > before;
  }
  private async cut(): Promise<boolean> {
    const { play, game } = this;
    // Buys a stone only if there is none, and gives up if that fails.
    if (game.mgrGambleStones.getAllStones().length === 0 && !(await this.buyStone())) return false;
    if (!(await this.visit(STONES, '切石头'))) return false;
    await play.settle();
    // This taps a fixed point instead of a named node, so the dialog has to be settled first.
    await play.tap(FIRST_STONE);
    await play.step(0.5);
    await play.tap('vGambleStoneCutDialog/buttonCut');
    await play.appears('vGambleStoneCutResultDialog', 12);
    await play.live({ seconds: 1 });
    await play.tap('vGambleStoneCutResultDialog/buttonSure');
    await play.live({ seconds: 1 });
    play.closeAll();
    return true;
  }
  private async sellJade(): Promise<boolean> {
    const { play } = this;
    // Without jade a stone is cut instead. True then means that the cut was made, and a later call
    // can sell what it yielded.
    if (this.game.mgrGambleStones.getAllJade().length === 0) return this.cut();
    if (!(await this.visit(STONES, '卖翡翠'))) return false;
    await play.settle();
    await play.tap(FIRST_JADE);
    await play.tap('vGambleStoneJadeSellDialog/buttonSell');
    play.closeAll();
    return true;
  }
}
