/*
 * Connects the two fields of the code pad with the caller. fill, read and onSure share one order,
 * season first and rank second, which must match the prefab. A missing number becomes 0, which the
 * letter dialog treats as not filled in.
 */
import { codePadView } from '@/kit/codePad';
import { game } from '@/zvframework/game';
import type prefab from './vPostboxSendAccountDialog.prefab';

interface Code {
  accountSeason?: number;
  accountRank?: number;
  onSureCb(season: number, rank: number): void;
}

/** Asks for the receiver's postal code, which can be typed or pasted. */
export class vPostboxSendAccountDialog extends codePadView<typeof prefab, Code>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.fill([this.context.accountSeason ?? 0, this.context.accountRank ?? 0]);
  }
  protected override read(text: string): readonly number[] {
    return game.mgrAccount.splitAccountFullToSeasonAndRank(text);
  }
  protected override onSure([season = 0, rank = 0]: number[]): void {
    this.context.onSureCb(season, rank);
  }
}
