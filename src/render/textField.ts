/*
 * Keeps at most one HTML field in the page, made for the edit box that is open. Typed text goes
 * into the box, and the box's own string comes back if it differs. The field is placed anew before
 * each drawn frame, because the node may move or grow. `field` and `box` are set and cleared
 * together.
 */
import type { EditBox, TextInput } from '@/engine/editBox';
import { engine, FRAME } from '@/engine/engine';
import { css, knowAllSigns } from './fonts';

/** Lays the browser's own text field over the box that is being edited: with its keyboard, its clipboard and its Chinese input. */
export class TextField implements TextInput {
  private field: HTMLInputElement | HTMLTextAreaElement | null = null;
  private box: EditBox | null = null;

  constructor(
    private readonly parent: HTMLElement,
    private readonly scale: () => number,
  ) {
    engine.on(FRAME.beforeDraw, () => this.place(), this);
  }

  /**
   * Opening the same box again keeps its field and only brings the text up to date.
   */
  open(box: EditBox): void {
    if (this.box !== box) {
      this.close();
      this.make(box);
    }
    if (this.field!.value !== box.string) this.field!.value = box.string;
  }

  close(): void {
    // Forgotten before it is removed, because removal can fire `blur`, whose handler must then
    // find another field and not call `leave`.
    const { field } = this;
    this.field = null;
    this.box = null;
    field?.remove();
  }

  private make(box: EditBox): void {
    const field = document.createElement(box.multiline ? 'textarea' : 'input');
    this.field = field;
    this.box = box;
    Object.assign(field.style, {
      position: 'fixed',
      boxSizing: 'border-box',
      margin: '0',
      border: '0',
      outline: 'none',
      background: 'transparent',
      resize: 'none',
      color: `#${box.color.toString(16).padStart(6, '0')}`,
    });
    field.placeholder = box.placeholder;
    const take = () => {
      box.type(field.value);
      if (field.value !== box.string) field.value = box.string;
    };
    // While Chinese characters are being chosen, the field holds only their sounds.
    field.addEventListener('input', (event) => (event as InputEvent).isComposing || take());
    // Takes the finished characters, since input during the composition was skipped.
    field.addEventListener('compositionend', take);
    field.addEventListener('blur', () => this.field === field && box.leave());
    field.addEventListener('keydown', (event) => {
      const { key, isComposing } = event as KeyboardEvent;
      // During a composition, Enter only confirms the characters.
      if (key === 'Enter' && !isComposing && !box.multiline) box.enter();
    });
    void knowAllSigns();
    this.place();
    this.parent.append(field);
    field.focus();
  }

  private place(): void {
    const { field, box } = this;
    if (!field || !box) return;
    const scale = this.scale();
    // Bounds count up from the bottom, CSS down from the top: at an engine height of 700, a box 40
    // high at y 100 gets a top of 560 units.
    const { x, y, width, height } = box.node.worldBounds;
    const { face, fontSize, weight, lineHeight } = box.label;
    // How much the node is enlarged: 60 shown for a height of 40 gives 1.5, so a font of 20 at a
    // page scale of 2 becomes 60px.
    const shown = height / box.node.height;
    Object.assign(field.style, {
      left: `${x * scale}px`,
      top: `${(engine.height - y - height) * scale}px`,
      width: `${width * scale}px`,
      height: `${height * scale}px`,
      padding: `${box.multiline ? box.padding * shown * scale : 0}px ${box.padding * shown * scale}px`,
      font: css(face, weight, fontSize * shown * scale, lineHeight * shown * scale),
    });
  }
}
