import { Component } from './component';
import { Label } from './label';
import { Node } from './node';
import { TOUCH, type Touch } from './touch';

/** Events of the box's node. `changed`: the player has typed or pasted. `entered`: the enter key was pressed in a box with one line. */
export const EDIT = { began: 'editing-began', changed: 'text-changed', entered: 'editing-entered', ended: 'editing-ended' } as const;

/** The page's own text field, in which the player really types. It lies over the box and calls its `type`, `enter` and `leave`. */
export interface TextInput {
  open(box: EditBox): void;
  close(): void;
}
let input: TextInput | null = null;
/** Sets the text field of the page. A game without a screen has none: tests type into the box itself. */
export function useTextInput(chosen: TextInput): void {
  input = chosen;
}

/** A text field with one or several lines. */
export class EditBox extends Component {
  private _string = '';
  private _placeholder = '';
  private _editing = false;
  multiline = false;
  /** Characters that the text can have at most. */
  maxLength = 1024;
  color = 0x4a3346;
  placeholderColor = 0x7a6070;
  padding = 10;
  readonly label: Label = new Node('text').addComponent(Label);

  get string(): string {
    return this._string;
  }
  /** Sets the text from the game, without an event. */
  set string(text: string) {
    this._string = this.fit(text);
    this.show();
    if (this._editing) input?.open(this);
  }
  get placeholder(): string {
    return this._placeholder;
  }
  set placeholder(text: string) {
    this._placeholder = text;
    this.show();
  }
  get isEditing(): boolean {
    return this._editing;
  }

  override onLoad(): void {
    const { node } = this;
    node.addChild(this.label.node);
    node.on('size-changed', () => this.show(), this);
    node.on(TOUCH.end, (touch: Touch) => touch.isClick() && this.edit(), this);
    this.show();
  }
  override onDisable(): void {
    this.leave();
  }
  override onDestroy(): void {
    this.node.offTarget(this);
  }

  edit(): void {
    if (this._editing || !this.enabled) return;
    editing?.leave();
    editing = this;
    this._editing = true;
    this.node.emit(EDIT.began);
    input?.open(this);
    this.show();
  }
  /** Called with the text that is in the page's field now. */
  type(text: string): void {
    const next = this.fit(text);
    if (next === this._string) return;
    this._string = next;
    this.show();
    this.node.emit(EDIT.changed, next);
  }
  enter(): void {
    this.node.emit(EDIT.entered);
    this.leave();
  }
  leave(): void {
    if (!this._editing) return;
    this._editing = false;
    editing = null;
    input?.close();
    this.show();
    this.node.emit(EDIT.ended);
  }

  private fit(text: string): string {
    const lines = this.multiline ? text : text.replace(/[\r\n]+/g, ' ');
    return lines.length <= this.maxLength ? lines : [...lines].slice(0, this.maxLength).join('');
  }

  private show(): void {
    const { label, node, padding } = this;
    const { width, height } = node;
    // While the player types, the page's own field shows the text.
    label.node.active = !(this._editing && input);
    label.node.color = this._string ? this.color : this.placeholderColor;
    label.node.setContentSize(Math.max(0, width - 2 * padding), this.multiline ? Math.max(0, height - 2 * padding) : label.lineHeight);
    label.node.setPosition((0.5 - node.anchorX) * width, (0.5 - node.anchorY) * height);
    label.valign = this.multiline ? 'top' : 'center';
    // The text can be a whole saved game, so only the part that can be seen is laid out.
    const visible = Math.ceil((width * height) / (label.fontSize * label.fontSize * 0.2)) + 1;
    label.set({ overflow: 'clamp', string: (this._string || this._placeholder).slice(0, visible) });
  }
}

/** The box that has the keyboard. There is only one at a time. */
let editing: EditBox | null = null;
