import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import { SLIDE, type Slider } from '@/engine/slider';
import type { Touch } from '@/engine/touch';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

export interface AmountPickerParts {
  less: ScleableButton;
  more: ScleableButton;
  track: Slider;
  reading: Label;
}

/** Lets the player choose a number, with two buttons or a bar. At first the highest number is chosen. */
export class AmountPicker extends Component {
  fOnChanged: ((amount: number) => void) | null = null;
  private least = 1;
  private most = 1;
  private amount = 1;
  private parts!: AmountPickerParts;

  use(parts: AmountPickerParts): void {
    this.parts = parts;
    const by = (step: number) => (touch: Touch) => {
      if (touch.isClick()) this.value = this.amount + step;
    };
    parts.less.registerOnTouchCallback(by(-1));
    parts.more.registerOnTouchCallback(by(1));
    parts.track.node.on(SLIDE, (share: number) => this.choose(Math.ceil(this.least + share * (this.most - this.least))), this);
  }

  /** Sets the limits. If only one number is possible, buttons and bar are disabled. */
  setRange(least: number, most: number, amount = most): void {
    this.least = Math.min(least, most);
    this.most = most;
    const bMovable = most > this.least;
    for (const part of [this.parts.less, this.parts.more, this.parts.track]) {
      part.enabled = bMovable;
      part.node.opacity = bMovable ? 255 : 110;
    }
    this.value = amount;
  }
  /** The picker's parts as fields of its view, such as `buttonLeft` and `curAmount`. They suit a view with a single picker. */
  get names() {
    const picker = this;
    const { less, more, track, reading } = this.parts;
    return {
      get curAmount() {
        return picker.value;
      },
      set curAmount(amount: number) {
        picker.value = amount;
      },
      buttonLeft: less,
      buttonRight: more,
      nodeSlider: track.node,
      labelCurCount: reading,
    };
  }
  get value(): number {
    return this.amount;
  }
  set value(amount: number) {
    this.choose(amount);
    this.parts.track.progress = this.most > this.least ? (this.amount - this.least) / (this.most - this.least) : Number(this.most > 0);
  }
  private choose(amount: number): void {
    this.amount = Math.max(this.least, Math.min(this.most, amount));
    this.parts.reading.string = String(this.amount);
    this.fOnChanged?.(this.amount);
  }
}
