/*
 * Keeps one favour value per `npcTag` in `npcFavorite` and turns the values into scores. `onLoad`
 * reads the record and then adds the people who are missing from it, so the keys of the map decide
 * who counts in the totals. The methods that take an npc id look up the tag with `tagOf` and pass
 * on to the ones that take a tag. Changes of favour end in `setFavorite`, which saves the record.
 */
import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { mapOf } from '@/zvframework/tools/shape';

/** Favour at which the score of a person is one half. */
const attrScoreParam_c = 100;

/** The favour of the people in town towards the player, by their names on the map. */
export class mgrSocialize extends GameManager {
  static override readonly RECORD_KEY = 'mgrSocialize';
  private static npcFavorite: Record<string, { favorite?: number }> = {};

  static override onLoad(): void {
    // The record has to come first: it replaces the whole map, so people added earlier would be
    // lost.
    mgrSocialize.loadRecord();
    mgrSocialize.loadDefault();
  }
  static loadRecord(): void {
    mgrSocialize.npcFavorite = mgrSocialize.read<{ npcFavorite: typeof mgrSocialize.npcFavorite }>({
      npcFavorite: mapOf({ favorite: 0 }),
    }).npcFavorite;
  }
  static saveRecord(): void {
    mgrSocialize.save({ npcFavorite: mgrSocialize.npcFavorite });
  }
  static loadDefault(): void {
    cfg.forDb_fix_NPC_feedback_db((_id, { npcTag }) => {
      // Keeps a loaded entry. A new person gets an empty one, which `getFavorite` reads as 0.
      mgrSocialize.npcFavorite[npcTag] ??= {};
    });
  }

  /** Whether the favour of this person is counted. That of the family isn't. */
  static knows(npcTag: string): boolean {
    return npcTag in mgrSocialize.npcFavorite;
  }
  static getFavorite(npcTag: string): number {
    return mgrSocialize.npcFavorite[npcTag]?.favorite ?? 0;
  }
  static setFavorite(npcTag: string, value: number): void {
    const entry = mgrSocialize.npcFavorite[npcTag];
    // An unknown tag is reported and not added, because a new key would raise `getTotalNpcNum` and
    // the number of scores summed.
    if (!entry) {
      console.error(`没有对应的npc: ${npcTag}`);
      return;
    }
    entry.favorite = value;
    mgrSocialize.saveRecord();
  }
  static addFavorite(npcTag: string, delta: number): void {
    if (delta) mgrSocialize.setFavorite(npcTag, mgrSocialize.getFavorite(npcTag) + delta);
  }

  private static tagOf(npcId: number): string | undefined {
    const npcTag = cfg.get_fix_NPC_feedback_db(npcId)?.npcTag;
    if (!npcTag) console.error(`没有对应的npc${npcId}`);
    return npcTag;
  }
  static getFavoriteByNpcId(npcId: number): number {
    return mgrSocialize.getFavorite(mgrSocialize.tagOf(npcId) ?? '');
  }
  static setFavoriteByNpcId(npcId: number, value: number): void {
    const npcTag = mgrSocialize.tagOf(npcId);
    if (npcTag) mgrSocialize.setFavorite(npcTag, value);
  }
  static addFavoriteByNpcId(npcId: number, delta: number): void {
    const npcTag = mgrSocialize.tagOf(npcId);
    if (npcTag) mgrSocialize.addFavorite(npcTag, delta);
  }

  /** Score of a person's favour, from 0 to nearly 1. Negative favour counts as 0. */
  static getNpcFavorabilityScore(npcTag: string): number {
    // Favour 100 gives 1 - 1 / (1 + 1) = 0.5, and 300 gives 1 - 1 / (3 + 1) = 0.75. Cutting
    // negative values to 0 keeps the divisor at 1 or more.
    return 1 - 1 / (Math.max(0, mgrSocialize.getFavorite(npcTag)) / attrScoreParam_c + 1);
  }
  static getTotalFavorite(): number {
    return Object.keys(mgrSocialize.npcFavorite).reduce((sum, npcTag) => sum + mgrSocialize.getNpcFavorabilityScore(npcTag), 0);
  }
  static getTotalNpcNum(): number {
    return Object.keys(mgrSocialize.npcFavorite).length;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSocialize: typeof mgrSocialize;
  }
}
