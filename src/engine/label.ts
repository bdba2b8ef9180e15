import { breakLines } from './text/breakLines';
import { type Face, type Font, widthOf } from './text/font';
import { typeset } from './text/typeset';
import { Visual } from './visual';

/**
 * `none`: the node takes the size of the text. `shrink`: the text gets smaller until it fits the node's width. `wrap`: lines break at
 * the node's width and its height grows with them. `clamp`: lines break, and what does not fit the node's height ends in "…".
 */
export type Overflow = 'none' | 'shrink' | 'wrap' | 'clamp';
type Align = 'left' | 'center' | 'right';
type Valign = 'top' | 'center' | 'bottom';
export interface Outline {
  color: number;
  width: number;
}

/** A text. Its node's size is right as soon as a field has changed. */
export class Label extends Visual {
  private _string = '';
  private _face: Face = 'text';
  private _weight = 600;
  private _fontSize = 16;
  private _lineHeight = 0;
  private _overflow: Overflow = 'none';
  private _outline: Outline | null = null;
  private _align: Align = 'left';
  private _valign: Valign = 'center';
  private _evenly = false;
  private following = false;
  /** The size for which the lines were broken. */
  private laidFor = { width: 0, height: 0 };

  /** What is drawn: the broken lines, and the size that the text shrank to. */
  lines: string[] = [];
  drawnSize = 16;

  get string(): string {
    return this._string;
  }
  set string(text: string) {
    const next = String(text);
    if (next === this._string) return;
    this._string = next;
    this.layout();
  }
  get face(): Face {
    return this._face;
  }
  get weight(): number {
    return this._weight;
  }
  get fontSize(): number {
    return this._fontSize;
  }
  set fontSize(size: number) {
    this.set({ fontSize: size });
  }
  /** Follows the font's size unless it is set. */
  get lineHeight(): number {
    return this._lineHeight || Math.round(this._fontSize * 1.4);
  }
  set lineHeight(height: number) {
    this.set({ lineHeight: height });
  }
  get overflow(): Overflow {
    return this._overflow;
  }
  /** Of its longest line; the node may be wider. */
  get textWidth(): number {
    const font: Font = { face: this._face, size: this.drawnSize, weight: this._weight };
    return Math.max(0, ...this.lines.map((line) => widthOf(line, font)));
  }
  get outline(): Outline | null {
    return this._outline;
  }
  set outline(outline: Outline | null) {
    this._outline = outline;
    this.changed();
  }

  get align(): Align {
    return this._align;
  }
  set align(align: Align) {
    if (align === this._align) return;
    this._align = align;
    if (this.following) this.layout();
  }
  get valign(): Valign {
    return this._valign;
  }
  set valign(valign: Valign) {
    if (valign === this._valign) return;
    this._valign = valign;
    this.changed();
  }

  /** Several fields at once, laid out once. `evenly`: no line much shorter than the others, as in all that is centred. */
  set(style: { face?: Face; weight?: number; fontSize?: number; lineHeight?: number; overflow?: Overflow; evenly?: boolean; string?: string }): this {
    this._face = style.face ?? this._face;
    this._weight = style.weight ?? this._weight;
    this._fontSize = style.fontSize ?? this._fontSize;
    this._lineHeight = style.lineHeight ?? this._lineHeight;
    this._overflow = style.overflow ?? this._overflow;
    this._evenly = style.evenly ?? this._evenly;
    this._string = style.string ?? this._string;
    if (!this.following) {
      this.following = true;
      this.node.on('size-changed', () => this.resized(), this);
    }
    this.layout();
    return this;
  }

  override onDestroy(): void {
    this.node.offTarget(this);
  }

  private resized(): void {
    const { width, height } = this.laidFor;
    if (this._overflow === 'none') return;
    if (this.node.width !== width || (this._overflow === 'clamp' && this.node.height !== height)) this.layout();
  }

  private layout(): void {
    const { node, _overflow: overflow } = this;
    const text = typeset(this._string);
    const font: Font = { face: this._face, size: this._fontSize, weight: this._weight };
    this.drawnSize = this._fontSize;
    this.laidFor = { width: node.width, height: node.height };
    if (overflow === 'wrap' || overflow === 'clamp') {
      this.lines = breakLines(text, node.width, font, overflow === 'wrap' && (this._evenly || this._align === 'center'));
      if (overflow === 'wrap') node.height = this.lines.length * this.lineHeight;
      else this.cut(Math.max(1, Math.floor(node.height / this.lineHeight + 0.01)), font);
    } else {
      this.lines = text.split('\n');
      const width = Math.max(0, ...this.lines.map((line) => widthOf(line, font)));
      if (overflow === 'none') node.setContentSize(width, this.lines.length * this.lineHeight);
      else if (width > node.width && width > 0) this.drawnSize = (this._fontSize * node.width) / width;
    }
    this.changed();
  }

  private cut(most: number, font: Font): void {
    if (this.lines.length <= most) return;
    this.lines.length = most;
    const last = [...this.lines[most - 1]!];
    while (last.length > 0 && widthOf(`${last.join('')}…`, font) > this.node.width) last.pop();
    this.lines[most - 1] = `${last.join('')}…`;
  }
}
