import { Label } from '@/engine/label';
import { ViewBase } from './ViewBase';

/** Stands in for a piece of a screen that does not exist yet: its name. */
export class PlaceholderView extends ViewBase<{ missing: string }> {
  override _getResourceName(): string {
    return '';
  }
  override onResourceLoaded(): void {
    const label = this.addComponent(Label);
    label.set({ fontSize: 16, string: this.context.missing });
  }
}
