/*
 * Keeps one number behind a text field and two step buttons. Typing and stepping both end in take,
 * which redraws through show and reports a real change to context.changed; show by itself reports
 * nothing.
 */
import { EDIT } from '@/engine/editBox';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vEditorInputBox.prefab';

/** A number that can be typed or changed in steps. */
export class vEditorInputBox extends view<typeof prefab, { changed: (value: number) => void }>() {
  interval = 1;
  private value = 0;

  override onResourceLoaded(): void {
    const typed = () => this.take(Number(this.editbox.string));
    for (const event of [EDIT.entered, EDIT.ended]) this.editbox.node.on(event, typed, this);
  }

  @requireResourceLoaded
  show(value: number): void {
    this.value = value;
    // Only the text is rounded to two decimals: 0.1 + 0.2 is kept as 0.30000000000000004 and shown
    // as 0.3.
    this.editbox.string = String(Math.round(value * 100) / 100);
  }
  private take(value: number): void {
    const old = this.value;
    // Text that is no finite number, such as abc, brings the old value back.
    this.show(Number.isFinite(value) ? value : old);
    if (this.value !== old) this.context.changed(this.value);
  }
  onTouchButtonLess(): void {
    this.take(this.value - this.interval);
  }
  onTouchButtonMore(): void {
    this.take(this.value + this.interval);
  }
}
