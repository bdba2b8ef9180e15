import { shakeTrees } from '#content/city/smallThings';
import type { Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { Errands } from './Errands';

type Ticket = 'vLotteryDialog' | 'vLottery2Dialog' | 'vLottery3Dialog';
/** Neighbours with whom the player talks if a task asks for it. */
const neighbours = ['NPCStore', 'NPCBaozi', 'NPCGuokui', 'NPCSweetPotate', 'NPCTangRen'];

/** Scratches a field of a ticket row by row. Each stroke begins left of the field. `share`: part of its height. */
export async function scratch(play: Play, view: Ticket, area: string, share = 1): Promise<void> {
  const { node } = Reflect.get(play.view(view), area) as {
    node: { width: number; height: number; toWorld(at: { x: number; y: number }): { x: number; y: number } };
  };
  const { width, height } = node;
  for (let y = height / 2 - 12; y > height / 2 - height * share; y -= 22) {
    const from = node.toWorld({ x: -width / 2 - 12, y });
    await play.drag(from, { x: width + 8, y: 0 }, 0.15);
  }
}

/** Errands of a free afternoon: scratch tickets, board games, shaking trees, digging for treasure, talks. */
export class Stroller extends Errands {
  readonly deeds: Errands['deeds'] = {
    MSG_SCRAPE_ONE_LOTTERY: () => this.scratchTicket(),
    MSG_GOBANG: () => this.tryBoard('NPCGoBangGenius', '随便下下'),
    'MSG_FINISH_FUN_ANY:*': () => this.tryBoard('NPCGoBangGenius', '随便下下'),
    'MSG_FINISH_FUN_ANY:arcade': () => this.fly(),
    MSG_JOIN_DOUDIZHU: () => this.tryBoard('BuildingPark', '残局'),
    MSG_SHAKE_TREE: () => this.shakeTree(),
    MSG_DIG_A_TREASURE: () => this.digTreasure(),
    'MSG_TALK_WITH_NEIGHBOUR:*': () => this.haveAWord(),
    MSG_GIVE_ALMS_TO_BEGGAR: () => this.giveAlms(),
    MSG_PRINT_STATEMENT: () => this.askForStatement(),
    MSG_PAY_QIYUE: () => this.visit('NPCqiaoqiyue', '入一股[30块]'),
  };

  private trees = 0;

  private async scratchTicket(): Promise<boolean> {
    const { play } = this;
    if (play.gold < 20 || !(await this.visit('NPCStore', '看看货架'))) return false;
    const ticket = this.rows('npc_shop_db').find((row) => row.type === 7 && row.ticket === 1)!;
    play.view('vGeneralShopDialog').showGood(ticket);
    await play.tap('vGeneralShopDialog/buttonBuy');
    await play.settle();
    await scratch(play, 'vLotteryDialog', 'areaLeft');
    await play.step(2);
    play.closeAll();
    return true;
  }
  /** Starts a board game and gives up at once, because playing is enough for the task. */
  private async tryBoard(place: string, words: string): Promise<boolean> {
    const { play } = this;
    if (!(await this.visit(place, words))) return false;
    await play.live({ seconds: 3 });
    await play.tap('buttonGiveUp');
    await this.tapAway('vPromptDialog/认输');
    await play.live({ seconds: 4 });
    play.closeAll();
    await play.step(0.5);
    return true;
  }
  /** Plays the flying game of the arcade, and lets the figure crash. */
  private async fly(): Promise<boolean> {
    const { play } = this;
    if (!(await this.visit('BuildingArcade', '云中飞'))) return false;
    await play.tap('vFlappyBirdGameDialog/buttonStart');
    await this.playOn(
      () => play.shows('vFlappyBirdGameEndDialog/buttonEnd'),
      async () => {
        for (const choice of ['buttonSelectTalent1', 'buttonSelectRoute1']) if (await this.hand.tapWhere(`vFlappyBirdGameDialog/${choice}`)) return;
        if (!play.view('vFlappyBirdGameDialog').role.bActiveRole) await play.tap({ x: 512, y: 250 });
      },
    );
    await play.tap('vFlappyBirdGameEndDialog/buttonEnd');
    await play.live({ seconds: 1 });
    play.closeAll();
    return true;
  }
  /** Shakes another tree each time, because some tasks want three different ones. */
  private async shakeTree(): Promise<boolean> {
    const { play } = this;
    for (let i = 0; i < shakeTrees.length; i++) {
      const [x, y] = shakeTrees[this.trees++ % shakeTrees.length]!;
      play.world.role!.setPosition(x + 30, y - 20);
      await play.live({ seconds: 1 });
      if (!(await this.hand.tapWhere('摇一摇'))) continue;
      await play.live({ seconds: 3 });
      return true;
    }
    return false;
  }
  private async digTreasure(): Promise<boolean> {
    const { play, game } = this;
    const { mgrDigTreasure } = game;
    const buried = this.rows('dig_treasure_pos_db').find(({ id }) => mgrDigTreasure.isHaveTreasure(id));
    mgrDigTreasure.beginDig();
    if (!buried || !mgrDigTreasure.isInDig()) return false;
    const { x, y } = game.mgrGame.getPathPointData(buried.pathPoint)!;
    play.world.role!.setPosition(x + 60, y);
    await play.live({ seconds: 1 });
    await play.tap('vHudDigTreasure/buttonDetector');
    await play.live({ seconds: 1.5 });
    await play.tap('vHudDigTreasure/buttonDig');
    await play.live({ seconds: 2.5 });
    // Does the same as a tap on the sign over the treasure, because something else may cover the sign.
    mgrDigTreasure.takeTreasure(buried.id);
    await play.live({ seconds: 1 });
    await play.tap('vDigTreasureChooseDialog/buttonQuit');
    await this.tapAway('vGotItemDialog/收下');
    mgrDigTreasure.endDig();
    return true;
  }
  private async giveAlms(): Promise<boolean> {
    if (this.play.gold < 20 || !(await this.visit('NPCBeggar', '施舍'))) return false;
    await this.play.tap('vInvestAlmsDialog/放进碗里');
    await this.play.tap('vPromptDialog/确定');
    return true;
  }
  private async askForStatement(): Promise<boolean> {
    return (await this.visit('BuildingBank', '打五日流水')) && this.has(ItemConst.ITEM_ID_RECENT_FIVE_DAY_BILL) > 0;
  }
  private async haveAWord(): Promise<boolean> {
    for (const who of neighbours) {
      await this.visit(who, '下次再说');
      this.play.closeAll();
    }
    return true;
  }
}
