import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { ProgressBar } from '@/engine/progressBar';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { cover, fill, name, type Place, picture, settle, skin, words } from './build';
import { type Piece, piece } from './piece';
import { Switch } from './Switch';
import { color, letters } from './style';
import { Tabs } from './Tabs';

/** A bar that shows a value from 0 to 1. */
export const bar = <const N extends string>(field: N, look: Place & { fill?: number } = {}): Piece<{ [K in N]: ProgressBar }> =>
  piece(() => {
    const width = look.width ?? 130;
    const height = look.height ?? 14;
    const node = skin('track', width, height);
    const inner = skin('fill', width - 3, height - 3);
    inner.setAnchorPoint(0, 0.5);
    inner.setPosition(-width / 2 + 1.5, 0);
    inner.color = look.fill ?? color.leaf;
    const glint = skin('glint', width - 3 - height, 3);
    glint.setAnchorPoint(0, 0.5);
    glint.setPosition(height * 0.4, height * 0.2);
    inner.on('size-changed', () => {
      glint.width = Math.max(3, (inner.width - height) * 0.6 + 3);
    });
    inner.addChild(glint);
    node.addChild(inner);
    const progress = node.addComponent(ProgressBar);
    Object.assign(progress, { bar: inner, totalWidth: width - 3, least: height - 3 });
    progress.progress = 1;
    settle(node, { ...look, width, height });
    return name(node, field, progress, look);
  });

/** A switch. A tap calls `onTouch…` of the view, which reads `on`. */
export const toggle = <const N extends string>(field: N, look: Place & { box?: boolean } = {}): Piece<{ [K in N]: Switch }> =>
  piece(() => {
    const node = settle(picture(`2d/ui/kit/${look.box ? 'checkOff' : 'switchOff'}`), look);
    const control = node.addComponent(Switch);
    control.skins = look.box ? ['checkOff', 'checkOn'] : ['switchOff', 'switchOn'];
    return name(node, field, control, look, true);
  });

export interface TabLook extends Place {
  /** Whether the tabs stand below each other, with icons. */
  upright?: boolean;
  /** Width of a tab in a row of tabs; 98 if missing. */
  tabWidth?: number;
  /** Whether digits and letters must be easy to tell apart. */
  numeric?: boolean;
  /** `button`: name of the tab's node in the view. */
  tabs: readonly { says: string; icon?: string; button?: string }[];
}
/** Draws a tab: a word, and above it an icon if the tabs stand below each other. */
function tabOf({ says, icon }: TabLook['tabs'][number], { upright, numeric, tabWidth = 98 }: TabLook): { tab: Node; label: Node } {
  const tab = new Node();
  cover(tab, 'tab');
  const { node: label } = words(says, 'title');
  label.getComponent(Label)!.set({ ...letters(numeric), fontSize: 18, lineHeight: 22 });
  if (upright && icon) {
    tab.addChild(picture(`icon/${icon}`, { width: 36, height: 36 })).setPosition(0, 12);
    label.y = -22;
  }
  tab.addChild(label);
  if (upright) tab.setContentSize(84, 76);
  else tab.setContentSize(tabWidth, 44);
  return { tab, label };
}
/** Tabs that choose one of several pages. They call `fOnChosen(index)`. */
export const tabs = <const N extends string>(field: N, look: TabLook): Piece<{ [K in N]: Tabs }> =>
  piece(() => {
    const node = new Node();
    const control = node.addComponent(Tabs);
    for (const [index, one] of look.tabs.entries()) {
      const { tab, label } = tabOf(one, look);
      const button = tab.addComponent(ScleableButton);
      button.setActionEnable(false);
      button.registerOnTouchCallback(() => control.choose(index));
      name(tab, one.button ?? null, button);
      control.add(tab, label);
      node.addChild(tab);
    }
    fill(node, look.upright ? 'column' : 'row', [], { gap: 6 });
    settle(node, { ...look, width: node.width, height: node.height });
    control.choose(0, true);
    return name(node, field, control, look);
  });

/** A red disc with a count, for the corner of a button or a picture. */
export const badge = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: Label }> =>
  piece(() => {
    const node = skin('badge', 26, 26);
    const { node: inner, label } = words('', 'note', { color: color.white, width: 22, textAlign: 'center', overflow: 'shrink' });
    node.addChild(name(inner, field, label));
    return settle(node, { ...place, width: 26, height: 26 });
  });
