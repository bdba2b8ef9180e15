/*
 * Fills a line of the board from one entry: a medal or the rank's number, a face, the decoded
 * name, the title and the score. Each call switches both medal and number, so a line that is
 * filled again keeps nothing from the entry before.
 */
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { readName } from '@/zvframework/record/Base64';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { titleName } from '../titles';
import type prefab from './vRankListItem.prefab';

const PASSERS_BY = 22;
const medals = ['1st-place-medal', '2nd-place-medal', '3rd-place-medal'].map((name) => `icon/${name}`);

/** Returns the portrait of an entry. Players don't send a picture, so each gets the face of a passer-by, always the same one. */
function faceOf({ uid, rank }: RankUser): string {
  const own = game.mgrRank.getMyRankInfoHandled();
  // The player's own line shows the figure they play instead of a passer-by.
  if (own && own.uid === uid) return game.mgrGameRole.figure;
  // The remainder stays within 0 to 21, which gives p1 to p22. For the uid 12: 49 % 22 = 5, then
  // (5 * 31 + 50) % 22 = 7, so p8.
  const sum = [...String(uid ?? rank)].reduce((all, sign) => (all * 31 + sign.charCodeAt(0)) % PASSERS_BY, 0);
  return `p${sum + 1}`;
}

/** A player on the board. */
export class vRankListItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(entry: RankUser): void {
    // Rank 1 finds the first medal; rank 4 or a missing rank finds none.
    const medal = medals[Number(entry.rank) - 1];
    this.spriteMedal.node.active = medal !== undefined;
    this.labelRank.node.active = medal === undefined;
    if (medal) this.spriteMedal.loadSpriteFrame(medal);
    this.labelRank.string = entry.rank ?? '';
    show(this.spriteFace, `portrait/${faceOf(entry)}/face`);
    this.labelName.string = readName(entry.base64Name);
    this.labelRankTitle.string = titleName(entry.titleId);
    this.labelScore.string = String(game.mgrRank.analysisScore(entry.score));
  }
}
