import { EditBox } from '@/engine/editBox';
import { Node } from '@/engine/node';
import { PageView } from '@/engine/pageView';
import { ProgressBar } from '@/engine/progressBar';
import { ScrollView } from '@/engine/scrollView';
import { Slider } from '@/engine/slider';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { bindingOf } from '@/zvframework/view/binding';
import { AmountPicker } from './AmountPicker';
import { cover, type Flow, fill, name, type Place, picture, settle, skin, words } from './build';
import { type All, type Piece, type Pieces, piece } from './piece';
import { color } from './style';
import { plainButton } from './words';

/** A track with a knob. Its node sends `SLIDE`, and the view reads `progress`, 0–1. */
export const slider = <const N extends string>(field: N, look: Place & { fill?: number } = {}): Piece<{ [K in N]: Slider }> =>
  piece(() => {
    const width = look.width ?? 260;
    const node = new Node().setContentSize(width, 40);
    const track = skin('track', width, 16);
    const inner = skin('fill', width - 3, 13);
    inner.setAnchorPoint(0, 0.5);
    inner.setPosition(-width / 2 + 1.5, 0);
    inner.color = look.fill ?? color.leaf;
    track.addChild(inner);
    node.addChild(track);
    const bar = track.addComponent(ProgressBar);
    Object.assign(bar, { bar: inner, totalWidth: width - 3, least: 13 });
    const control = node.addComponent(Slider);
    control.bar = bar;
    control.knob = node.addChild(picture('2d/ui/kit/knob'));
    settle(node, { ...look, width, height: 40 });
    return name(node, field, control, look);
  });

export interface InputLook extends Place {
  hint?: string;
  multiline?: boolean;
  /** Highest number of characters. The default is enough for a whole saved game. */
  most?: number;
}
/** A box in which the player writes. The view reads and sets `string`. */
export const input = <const N extends string>(field: N, look: InputLook = {}): Piece<{ [K in N]: EditBox }> =>
  piece(() => {
    const node = new Node();
    cover(node, 'input');
    const box = node.addComponent(EditBox);
    box.multiline = look.multiline ?? false;
    box.maxLength = look.most ?? 20_000_000;
    box.placeholder = look.hint ?? '';
    settle(node, { ...look, width: look.width ?? 300, height: look.height ?? 44 });
    return name(node, field, box, look);
  });

/** A column that scrolls if it is longer than its window. The view can add more to `<field>.content`. */
export const scroll = <const N extends string, const P extends Pieces>(
  field: N,
  look: Flow & { width: number; height: number },
  children: P,
): Piece<All<P> & { [K in N]: ScrollView }> =>
  piece(() => {
    const { width, height, x, y, grow, anchor, ...flow } = look;
    const node = new Node();
    settle(node, {
      width,
      height,
      ...(x !== undefined && { x }),
      ...(y !== undefined && { y }),
      ...(grow !== undefined && { grow }),
      ...(anchor && { anchor }),
    });
    const view = node.addComponent(ScrollView).open(false, true);
    fill(view.content, 'column', children, { items: 'start', ...flow, width });
    return name(node, field, view, look);
  });

/** Pages beside each other, of which one is visible. The view adds them, each as large as the window. */
export const pages = <const N extends string>(field: N, look: Place & { width: number; height: number }): Piece<{ [K in N]: PageView }> =>
  piece(() => {
    const node = settle(new Node(), look);
    return name(node, field, node.addComponent(PageView).openPages(), look);
  });

/**
 * Lets the player choose a number, with − and + and a bar between them. The view calls `setRange` and reads `value`. `onKnob`: the number is on the
 * knob, because there is little space. `toldBeside`: a text of the view shows the number.
 */
export const amountPicker = <const N extends string>(
  field: N,
  look: Place & { width: number; onKnob?: boolean; toldBeside?: boolean },
): Piece<{ [K in N]: AmountPicker }> =>
  piece(() => {
    const bNarrow = look.onKnob || look.toldBeside;
    const [less, more] = [plainButton('less', '−', { width: 50, height: 46 }).build(), plainButton('more', '+', { width: 50, height: 46 }).build()];
    Object.assign(less, { name: 'buttonLeft' });
    Object.assign(more, { name: 'buttonRight' });
    const track = slider('', { width: look.width - (bNarrow ? 152 : 232) }).build();
    const control = track.getComponent(Slider)!;
    const { node: number, label: reading } = words('1', look.onKnob ? 'number' : 'bigNumber', { width: 66, textAlign: 'center', overflow: 'shrink' });
    const node = new Node();
    for (const child of [less, track, more]) node.addChild(child);
    if (look.onKnob) {
      const plate = control.knob!.addChild(skin('badgeSun', 46, 32));
      number.width = 36;
      plate.addChild(number);
    } else if (!look.toldBeside) node.addChild(number);
    fill(node, 'row', [], { gap: bNarrow ? 26 : 22 });
    const picker = node.addComponent(AmountPicker);
    const button = (of: Node) => of.getComponent(ScleableButton)!;
    picker.use({ less: button(less), more: button(more), track: control, reading });
    name(settle(node, look), field, picker, look);
    bindingOf(node)!.lends = picker.names;
    return node;
  });
