import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { extractOne, RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { DragonWood } from './DragonWood';
import { serverNow } from './NewYear';
import { noPackets, type PacketCount } from './newYearRecord';
import type { Greeting } from './world/greeting';

/** A red packet that another player's figure brings to the player. */
export interface RedPacket {
  rankId: string;
  itemId: number;
  moneyNum: number;
  wordId: number;
}

/** Returns the rows written for this person; if there are none, the common ones. */
const saidBy = <T extends { who?: string }>(rows: Record<string, T>, who = ''): T[] => {
  const own = Object.values(rows).filter((row) => row.who === who && who);
  return own.length > 0 ? own : Object.values(rows).filter((row) => !row.who);
};
const some = <T>(list: readonly T[], amount: number): T[] => {
  const left = [...list];
  return Array.from({ length: Math.min(amount, left.length) }, () => extractOne(left)!);
};

/** New Year greetings and red packets. */
export class RedPackets extends DragonWood {
  /** A greeting of the player that hasn't been answered yet. */
  static npcPaoInfo: Greeting | null = null;
  /** Rank of the other player's figure that the player is talking to. */
  static tempInteractiveRank = 0;
  /** Whether a figure is on its way with a red packet. */
  static bPlayerSendingRedPacket = false;
  static passedGetRedPacketTime = 0;
  /** Chance of a red packet in percent. It grows with each failed draw. */
  static getRedPacketRatio = 0;

  static override onLoad(): void {
    super.onLoad();
    Object.assign(this, { npcPaoInfo: null, tempInteractiveRank: 0, passedGetRedPacketTime: 0, getRedPacketRatio: 0 });
  }
  /** Also forgets a packet on its way, so that another one can come. */
  static override forgetTown(): void {
    super.forgetTown();
    this.bPlayerSendingRedPacket = false;
  }
  static override update(seconds: number, bHere: boolean): void {
    super.update(seconds, bHere);
    game.mgrNewYear2024.tryGetRedPacket(seconds);
  }

  // ——— greetings

  /** Lets the player say a greeting. Returns the answer, which is never the same sentence. */
  private static greet(sendId: string, who = sendId): Greeting {
    const sentences = cfg.get_year2024_year_greeting_sentence_pool_db_map();
    const own = randomOne(saidBy(sentences))!;
    GameController.ins?.role?.playBubble(own.content, 'year', { bUpdate: true });
    return { sendId, content: randomOne(saidBy(sentences, who).filter((row) => row !== own))!.content };
  }
  static yearGreetingNpc(name: string): void {
    const greeting = this.greet(name);
    game.mgrNewYear2024.npcPaoInfo = greeting;
    MsgHandler.sendMsg('MSG_YEAR_PLAYER_PLAY_PAO', greeting);
    game.mgrTask.commitData('MSG_YEAR_GREET_NPC', 1, '', name);
  }
  static setTempInteractivePlayerRank(rank: number): void {
    game.mgrNewYear2024.tempInteractiveRank = rank;
  }
  static yearGreetingPlayer(): void {
    const { tempInteractiveRank: rank } = game.mgrNewYear2024;
    MsgHandler.sendMsg('MSG_YEAR_PLAYER_PLAY_PAO', this.greet(String(rank), game.mgrNewYear2024.getPlayerInfoByRank(rank)?.uid));
    game.mgrTask.commitData('MSG_YEAR_GREET_PLAYER', 1);
  }
  static isSendedRedPacket(giverId: number | string): boolean {
    return game.mgrNewYear2024.record.sendRedPacketIds.includes(String(giverId));
  }
  /** Gives the player an envelope from someone they have greeted: one from each person during the whole festival. */
  static trySendRedPacket(giverId: number | string): void {
    const { mgrNewYear2024: feast, mgrBag, mgrTip } = game;
    const now = serverNow();
    if (!feast.isOpen() || feast.isSendedRedPacket(giverId) || now === 0) return;
    feast.record.sendRedPacketIds.push(String(giverId));
    feast.record.lastSendRedPacketTime ||= now;
    mgrBag.addItemAmount(ItemConst.ITEM_ID_YEAR2024_RED_ENVELOPE, 1, '');
    mgrTip.addGotItemTip(ItemConst.ITEM_ID_YEAR2024_RED_ENVELOPE, 1);
    feast.saveRecord();
  }

  // ——— packets received

  static tryGetRedPacket(seconds: number): void {
    const { mgrNewYear2024: feast } = game;
    // No packet comes while the player watches a show.
    if (feast.bPlayerSendingRedPacket || !feast.isInYear2024Area() || DialogBase.hasDialogExists() || feast.isWatching()) return;
    feast.passedGetRedPacketTime += seconds;
    if (feast.passedGetRedPacketTime <= feast.baseConfig.getRedPacketInterval) return;
    feast.passedGetRedPacketTime = 0;
    feast.getRedPacketRatio += feast.baseConfig.perAddRedPacketRatio;
    const bHit = random(1, 100) < feast.getRedPacketRatio;
    console.log('尝试触发红包', feast.getRedPacketRatio, bHit ? '触发成功' : '触发失败');
    if (!bHit) return;
    feast.getRedPacketRatio = 0;
    feast.generateRedPacket();
  }
  static generateRedPacket(): void {
    const { baseConfig, generatedPlayerRankIds } = game.mgrNewYear2024;
    const rankId = randomOne(generatedPlayerRankIds);
    if (!rankId) return;
    const band = RoundTableProbability(
      baseConfig.getRedPacketMoneyRange.map(([min, max, weight]) => ({ min, max, weight })),
      'weight',
    )!;
    const prop = RoundTableProbability(
      baseConfig.getRedPacketPropWeights.map(([itemId, weight]) => ({ itemId, weight })),
      'weight',
    )!;
    const giver = game.mgrNewYear2024.getPlayerInfoByRank(rankId)?.uid;
    const wordId = randomOne(saidBy(cfg.get_year2024_red_packet_word_pool_db_map(), giver))!.id;
    MsgHandler.sendMsg('MSG_YEAR2024_PLAYER_SEND_RED_PACKET', { rankId, itemId: prop.itemId, moneyNum: random(band.min, band.max), wordId });
  }

  // ——— packets given

  static getRandom3BlessingWordIds(): number[] {
    return some(saidBy(cfg.get_year2024_red_packet_word_pool_db_map()), 3).map(({ id }) => id);
  }
  /** Returns why the player can't give a red packet with this sum, or null. */
  static whyNoRedPacket(money: number, wordId: number): string | null {
    if (money <= 0) return '红包额度不能为0哦!';
    if (!wordId) return '请选择祝福语哦!';
    return game.mgrBag.affords(money) ? null : '余额不足!';
  }
  static giveRedPacket(money: number, wordId: number, extraItemId = 0): string | null {
    const { mgrBag, mgrTask, mgrNewYear2024: feast } = game;
    const refused = feast.whyNoRedPacket(money, wordId);
    if (refused) return refused;
    mgrBag.pay(money);
    if (extraItemId && mgrBag.getItemAmount(extraItemId) > 0) mgrBag.addItemAmount(extraItemId, -1, '');
    feast.addSendRedPacketInfo(money);
    mgrTask.commitData('MSG_GIVE_PLAYER_RED_PACKET', 1);
    return null;
  }
  static getPacketCount(): PacketCount {
    return game.mgrNewYear2024.record.sendGetRedPacketInfo ?? noPackets();
  }
  private static count(change: Partial<PacketCount>): void {
    const { mgrNewYear2024: feast } = game;
    const info = (feast.record.sendGetRedPacketInfo ??= noPackets());
    for (const [name, more] of Object.entries(change)) info[name as keyof PacketCount] += more;
    feast.saveRecord();
  }
  static addSendRedPacketInfo(money: number): void {
    this.count({ sent: 1, sentMoney: money });
  }
  static addGetRedPacketInfo(money: number): void {
    this.count({ got: 1, gotMoney: money });
  }
}
