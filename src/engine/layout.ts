import { Component } from './component';
import type { Node } from './node';

export type Direction = 'row' | 'column' | 'grid';
export type Align = 'start' | 'center' | 'end' | 'stretch';
export type Justify = 'start' | 'center' | 'end' | 'between';
export interface Padding {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** How a child wants to be treated by the layout it stands in. */
interface Wish {
  /** Share of the room that is left over. */
  grow?: number;
  align?: Align;
  /** Stands where it stands: a badge on a corner. */
  free?: boolean;
}
const wishes = new WeakMap<Node, Wish>();
export function wish(node: Node, what: Wish): void {
  wishes.set(node, { ...wishes.get(node), ...what });
}

/**
 * Places the active children of its node in a row, a column or a grid, and places them anew whenever one of them changes its
 * size, comes, goes or is switched. Works off screen too, so sizes are right before anything is drawn. Switched off while its children
 * move by themselves, it puts them back in line afterwards.
 */
export class Layout extends Component {
  type: Direction = 'row';
  spacingX = 0;
  spacingY = 0;
  padding: Padding = { left: 0, right: 0, top: 0, bottom: 0 };
  /** Cells beside each other in a grid. */
  columns = 1;
  /** Across the direction. */
  align: Align = 'center';
  /** Along the direction, when there is room left over. */
  justify: Justify = 'start';
  /** The node takes the size of its content, along and across. */
  hugWidth = true;
  hugHeight = true;

  private placing = false;
  private again = false;
  private watched = new Set<Node>();
  /** Something may have moved while it was switched off. */
  private stale = false;

  /** Call once after the fields are set; from then on it follows its children. */
  follow(): this {
    this.node.on('child-added', () => this.updateLayout(), this);
    this.node.on('child-removed', () => this.updateLayout(), this);
    this.node.on('child-switched', () => this.updateLayout(), this);
    this.node.on('size-changed', () => this.updateLayout(), this);
    this.updateLayout();
    return this;
  }

  override onDisable(): void {
    this.stale ||= !this.enabled;
  }
  override onEnable(): void {
    if (this.stale) this.updateLayout();
  }
  override onDestroy(): void {
    this.node.offTarget(this);
    for (const child of this.watched) child.offTarget(this);
  }

  updateLayout(): void {
    this.stale = !this.enabled;
    if (this.stale) return;
    if (this.placing) {
      this.again = true;
      return;
    }
    this.placing = true;
    // A text that is made narrower grows higher: the second round sees it.
    for (let round = 0; round < 4; round++) {
      this.again = false;
      this.place();
      if (!this.again) break;
    }
    this.placing = false;
  }

  private place(): void {
    const children = this.node.children.filter((child) => child.active && !wishes.get(child)?.free);
    this.watch(children);
    if (this.type === 'grid') this.placeGrid(children);
    else this.placeLine(children, this.type === 'row');
  }

  private watch(children: Node[]): void {
    for (const child of this.watched) {
      if (child.parent === this.node) continue;
      child.offTarget(this);
      this.watched.delete(child);
    }
    for (const child of children) {
      if (this.watched.has(child)) continue;
      this.watched.add(child);
      child.on('size-changed', () => this.updateLayout(), this);
    }
  }

  private placeLine(children: Node[], row: boolean): void {
    const { left, right, top, bottom } = this.padding;
    const gap = row ? this.spacingX : this.spacingY;
    const long = (node: Node) => (row ? node.width * Math.abs(node.scaleX) : node.height * Math.abs(node.scaleY));
    const broad = (node: Node) => (row ? node.height * Math.abs(node.scaleY) : node.width * Math.abs(node.scaleX));
    const gaps = gap * Math.max(0, children.length - 1);
    const ends = row ? left + right : top + bottom;
    const sides = row ? top + bottom : left + right;
    const hugAlong = row ? this.hugWidth : this.hugHeight;
    const hugAcross = row ? this.hugHeight : this.hugWidth;
    const growing = children.reduce((sum, child) => sum + (wishes.get(child)?.grow ?? 0), 0);
    const setLong = (node: Node, size: number) => (row ? node.setContentSize(size, node.height) : node.setContentSize(node.width, size));
    const setBroad = (node: Node, size: number) => (row ? node.setContentSize(node.width, size) : node.setContentSize(size, node.height));

    const across = hugAcross ? children.reduce((most, child) => Math.max(most, broad(child)), 0) : (row ? this.node.height : this.node.width) - sides;
    for (const child of children) if ((wishes.get(child)?.align ?? this.align) === 'stretch') setBroad(child, across);
    if (growing > 0 && !hugAlong) {
      const fixed = children.reduce((sum, child) => sum + (wishes.get(child)?.grow ? 0 : long(child)), 0);
      const room = Math.max(0, (row ? this.node.width : this.node.height) - ends - gaps - fixed);
      for (const child of children) {
        const share = wishes.get(child)?.grow;
        if (share) setLong(child, (room * share) / growing);
      }
    }
    const content = children.reduce((sum, child) => sum + long(child), gaps);
    if (hugAlong || hugAcross) {
      const along = hugAlong ? content + ends : row ? this.node.width : this.node.height;
      const wide = hugAcross ? across + sides : row ? this.node.height : this.node.width;
      this.node.setContentSize(row ? along : wide, row ? wide : along);
    }

    const spare = (row ? this.node.width : this.node.height) - ends - content;
    const between = this.justify === 'between' && children.length > 1 ? gap + spare / (children.length - 1) : gap;
    const lead = this.justify === 'center' ? spare / 2 : this.justify === 'end' ? spare : 0;
    const { x, y, width, height } = this.node.localBounds;
    // Rows run to the right, columns run down.
    let at = row ? x + left + lead : y + height - top - lead;
    for (const child of children) {
      const size = long(child);
      const align = wishes.get(child)?.align ?? this.align;
      const slack = (row ? height - top - bottom : width - left - right) - broad(child);
      const aside = align === 'center' ? slack / 2 : align === 'end' ? slack : 0;
      if (row) this.put(child, at, y + height - top - aside - child.height * Math.abs(child.scaleY));
      else this.put(child, x + left + aside, at - size);
      at += (size + between) * (row ? 1 : -1);
    }
  }

  private placeGrid(children: Node[]): void {
    const { left, right, top, bottom } = this.padding;
    const cellWidth = children.reduce((most, child) => Math.max(most, child.width * Math.abs(child.scaleX)), 0);
    const cellHeight = children.reduce((most, child) => Math.max(most, child.height * Math.abs(child.scaleY)), 0);
    const columns = Math.max(1, Math.min(this.columns, children.length));
    const rows = Math.ceil(children.length / columns);
    const contentWidth = columns * cellWidth + (columns - 1) * this.spacingX;
    const contentHeight = rows * cellHeight + Math.max(0, rows - 1) * this.spacingY;
    this.node.setContentSize(
      this.hugWidth ? contentWidth + left + right : this.node.width,
      this.hugHeight ? contentHeight + top + bottom : this.node.height,
    );
    const { x, y, width, height } = this.node.localBounds;
    const spare = width - left - right - contentWidth;
    const lead = this.justify === 'center' ? spare / 2 : this.justify === 'end' ? spare : 0;
    children.forEach((child, i) => {
      const column = i % columns;
      const row = Math.floor(i / columns);
      const cellX = x + left + lead + column * (cellWidth + this.spacingX);
      const cellY = y + height - top - (row + 1) * cellHeight - row * this.spacingY;
      this.put(
        child,
        cellX + (cellWidth - child.width * Math.abs(child.scaleX)) / 2,
        cellY + (cellHeight - child.height * Math.abs(child.scaleY)) / 2,
      );
    });
  }

  /** By the lower left corner. */
  private put(child: Node, x: number, y: number): void {
    child.setPosition(x + child.anchorX * child.width * Math.abs(child.scaleX), y + child.anchorY * child.height * Math.abs(child.scaleY));
  }
}
