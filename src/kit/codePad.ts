import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialogOn } from '@/zvframework/view/view';
import { fill, name, skin, words } from './build';
import { type Piece, piece } from './piece';
import { windowDialog } from './screens';
import { column, grid, group, mainButton, plainButton, row, say } from './words';

/** One number of a code: how many digits it has, and the text above them. */
export interface CodePart {
  field: string;
  digits: number;
  says: string;
}

const CELL = { width: 46, height: 54 } as const;

/** A place for a digit. It has a frame while the next digit goes there. */
function cell(): Node {
  const node = new Node().setContentSize(CELL.width, CELL.height);
  node.addChild(skin('inset', CELL.width, CELL.height));
  const choose = node.addChild(skin('cardOn', CELL.width, CELL.height));
  choose.name = 'choose';
  const { node: num } = words('', 'bigNumber');
  num.name = 'num';
  node.addChild(num);
  return node;
}
/** Places for the digits of a number; the first is the highest. */
export const digitCells = <const N extends string>(field: N, count: number): Piece<{ [K in N]: Node }> =>
  piece(() => {
    const node = new Node();
    for (let i = 0; i < count; i++) node.addChild(cell());
    return name(fill(node, 'row', [], { gap: 5 }), field, node);
  });

type Fields<P extends readonly CodePart[]> = { [K in P[number]['field']]: Node };
const DIGITS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 0] as const;
type Keys = { [K in `button${(typeof DIGITS)[number]}`]: ScleableButton };

/** A window in which the player types or pastes numbers. Its view extends `codePadView<typeof prefab>()`. */
export const codePad = <const P extends readonly CodePart[]>(title: string, parts: P) =>
  windowDialog({ title, width: 620, gap: 16 }, [
    group(
      'nodeCode',
      row(
        parts.map(({ field, digits, says }) => column([say(says, 'note'), digitCells(field, digits)], { gap: 4 })),
        { gap: 24 },
      ) as Piece<Fields<P>>,
    ),
    grid(
      DIGITS.map((digit) => plainButton(`button${digit}`, String(digit), { width: 78, height: 56, size: 26, numeric: true })),
      { columns: 5, gap: 10 },
    ) as Piece<Keys>,
    row(
      [
        plainButton('buttonPaste', '粘贴', { width: 150, height: 54, icon: 'clipboard' }),
        mainButton('buttonSure', '确 定', { width: 190, height: 54 }),
      ],
      {
        gap: 18,
      },
    ),
  ]);

const EMPTY = -1;

export abstract class CodePad<C extends object = object> extends DialogBase<C> {
  declare nodeCode: Node;
  /** Digits of each part, the highest first; −1 for an empty place. */
  private digits: number[][] = [];
  /** The place of the next digit, counted over all parts. */
  private cursor = 0;

  /** Reads a pasted text, and returns a number for each part; 0 if the text has none for it. */
  protected abstract read(text: string): readonly number[];
  /** Called once with the numbers, when the player has confirmed them. An empty place counts as 0. */
  protected abstract onSure(numbers: number[]): void;

  override onResourceLoaded(): void {
    this.digits = this.rows.map((row) => row.children.map(() => EMPTY));
    for (const [place, one] of this.cells.entries()) registerTouchHandler(one, () => this.moveTo(place));
    const keys = this as unknown as Keys;
    for (const digit of DIGITS) keys[`button${digit}`].registerOnTouchCallback(() => this.type(digit));
    MsgHandler.registerListeners(this, { MSG_SDK_GET_CLIPBOARD_DATA_RESULT: this.onClipboard });
    this.showDigits();
  }
  private get rows(): Node[] {
    const rows: Node[] = [];
    this.nodeCode.walk((node) => {
      if (node.children.some((child) => child.getChildByName('num'))) rows.push(node);
    });
    return rows;
  }
  private get cells(): Node[] {
    return this.rows.flatMap((row) => row.children);
  }

  /** Writes numbers into the places, with zeros in front. A part whose number is 0 keeps its digits. */
  protected fill(numbers: readonly number[]): void {
    for (const [part, digits] of this.digits.entries()) {
      const number = Math.floor(numbers[part] ?? 0);
      if (number > 0) this.digits[part] = digits.map((_, i) => Math.floor(number / 10 ** (digits.length - 1 - i)) % 10);
    }
    this.moveTo(0);
  }
  private type(digit: number): void {
    let place = this.cursor;
    const part = this.digits.find((digits) => {
      if (place < digits.length) return true;
      place -= digits.length;
      return false;
    })!;
    part[place] = digit;
    this.moveTo(this.cursor + 1);
  }
  private moveTo(place: number): void {
    this.cursor = clamp(place, 0, this.digits.flat().length - 1);
    this.showDigits();
  }
  private showDigits(): void {
    const digits = this.digits.flat();
    for (const [place, one] of this.cells.entries()) {
      one.getChildByName('num')!.getComponent(Label)!.string = digits[place] === EMPTY ? '' : String(digits[place]);
      one.getChildByName('choose')!.active = place === this.cursor;
    }
  }

  onTouchButtonPaste(): void {
    game.mgrSdk.getClipboardData();
  }
  private onClipboard({ bSuccessful, clipboardData }: { bSuccessful: boolean; clipboardData?: string }): void {
    if (bSuccessful) this.fill(this.read(clipboardData ?? ''));
    else game.mgrTip.showMsgTip('粘贴板没有内容');
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    const numbers = this.digits.map((digits) => digits.reduce((sum, digit) => 10 * sum + Math.max(0, digit), 0));
    this.closeDialog();
    this.onSure(numbers);
  }
}
/**
 * A window in which the player types or pastes numbers, such as a code. `class vPostCodeDialog extends codePadView<typeof prefab, Context>() { … }`
 * says how a text is read, and what happens with the numbers.
 * @piece screens
 */
export const codePadView = <P, C extends object = object>() => dialogOn<CodePad<C>, P, C>(CodePad);
