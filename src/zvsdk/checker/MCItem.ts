import type { Node } from '@/engine/node';

/** Something that a part of the SDK adds to the testers' panel. A "newLine" begins a new row. */
export interface ItemRecord {
  type?: 'label' | 'labelArea' | 'button' | 'inputBox' | 'newLine';
  /** Name for `setItemText` and `getItemText`. */
  name?: string;
  text?: string;
  width?: number;
  height?: number;
  onClick?(): void;
  onTextChanged?(text: string): void;
}

/** One entry of the open panel. */
export class MCItem {
  type: NonNullable<ItemRecord['type']> = 'newLine';
  name = '';
  text = '';
  /** Size on the screen, once it has been drawn. */
  width = 0;
  height = 0;
  fOnClick: (() => void) | null = null;
  fOnTextChanged: ((text: string) => void) | null = null;
  renderNode: Node | null = null;

  initByData(record: ItemRecord): this {
    this.type = record.type || 'newLine';
    this.name = record.name ?? '';
    this.text = record.text ?? '';
    this.width = record.width ?? 0;
    this.height = record.height ?? 0;
    this.fOnClick = record.onClick ?? null;
    this.fOnTextChanged = record.onTextChanged ?? null;
    return this;
  }
  setText(text: string): void {
    this.text = text;
    this.fOnTextChanged?.(text);
  }
  triggerOnClick(): void {
    this.fOnClick?.();
  }
}

export const newLine: ItemRecord = { type: 'newLine' };
export const label = (text: string, name?: string): ItemRecord => ({ type: 'label', text, ...(name && { name }) });
export const button = (text: string, onClick: () => void, name?: string): ItemRecord => ({ type: 'button', text, onClick, ...(name && { name }) });
