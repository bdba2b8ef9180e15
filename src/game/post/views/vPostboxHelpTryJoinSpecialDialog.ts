import { codePadView } from '@/kit/codePad';
import type prefab from './vPostboxHelpTryJoinSpecialDialog.prefab';

interface Group {
  accountRank?: number;
  onSureCb(guildId: number): void;
}

/** Asks for the number of a help group, which can be typed or pasted. */
export class vPostboxHelpTryJoinSpecialDialog extends codePadView<typeof prefab, Group>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.fill([this.context.accountRank ?? 0]);
  }
  protected override read(text: string): readonly number[] {
    return [Number.parseInt(text, 10) || 0];
  }
  protected override onSure([guildId = 0]: number[]): void {
    this.context.onSureCb(guildId);
  }
}
