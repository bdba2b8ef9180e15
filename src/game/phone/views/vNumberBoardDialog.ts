/*
 * Builds an amount as text and hands it over as a number. Buttons and keyboard both go through
 * `type`, which refuses or corrects a sign, and `showAmount` keeps `inputStr` and the label equal.
 */
import { engine, FRAME } from '@/engine/engine';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNumberBoardDialog.prefab';

interface BoardContext {
  max: number;
  sureCallback(amount: number): void;
  /** Whether decimals are allowed. */
  bDecimal?: boolean;
}

/** A number pad for an amount up to `max`. */
export class vNumberBoardDialog extends dialog<typeof prefab, BoardContext>() {
  inputStr = '0';

  override onResourceLoaded(): void {
    for (let digit = 0; digit < 10; digit++) {
      const button = Reflect.get(this, `buttonNum${digit}`) as ScleableButton;
      button.registerOnTouchCallback(() => this.type(String(digit)));
    }
    // The dot is only dimmed; `type` is what ignores it when decimals aren't allowed.
    this.buttonDot.node.opacity = this.context.bDecimal ? 255 : 120;
    // The keyboard works as well.
    engine.on(FRAME.keyDown, (key: string) => this.press(key), this);
  }

  private press(key: string): void {
    if (/^[\d.]$/.test(key)) this.type(key);
    else if (key === 'backspace') this.showAmount(this.inputStr.slice(0, -1) || '0');
  }
  private type(sign: string): void {
    const { max, bDecimal } = this.context;
    if (sign === '.' && (!bDecimal || this.inputStr.includes('.'))) return;
    // One decimal is the limit: after 2.5 further signs are ignored.
    if (/\.\d/.test(this.inputStr)) return;
    // Drops a leading zero only before a digit: 05 becomes 5, but 0. stays.
    const typed = (this.inputStr + sign).replace(/^0(?=\d)/, '');
    // With a `max` of 100, typing 5 after 12 gives 125 and shows 100.
    this.showAmount(Number(typed) > max ? String(max) : typed);
  }
  private showAmount(amount: string): void {
    this.inputStr = amount;
    this.labelNum.string = amount;
  }

  onTouchButtonDot(): void {
    this.type('.');
  }
  onTouchButtonClear(): void {
    this.showAmount('0');
  }
  onTouchButtonMax(): void {
    this.showAmount(String(this.context.max));
  }
  onTouchButtonSure(): void {
    // Prevents a second tap during closing from calling `sureCallback` twice.
    if (this.bClosing) return;
    this.context.sureCallback(Number(this.inputStr));
    this.closeDialog();
  }
}
