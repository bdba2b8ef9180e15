import { Label } from '@/engine/label';
import { ViewBase } from './ViewBase';

/** Replaces a part of a screen that doesn't exist yet, and shows its name. */
export class PlaceholderView extends ViewBase<{ missing: string }> {
  override _getResourceName(): string {
    return '';
  }
  override onResourceLoaded(): void {
    const label = this.addComponent(Label);
    label.set({ fontSize: 16, string: this.context.missing });
  }
}
