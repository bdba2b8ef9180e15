import { Label, type Overflow } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** The five pictures out of which the SDK draws everything. */
type Picture = 'white_dot' | 'bg_01' | 'btn_01' | 'native_adv_close' | 'native_adv_tag';

interface Place {
  x?: number;
  y?: number;
  width: number;
  height: number;
}

export const box = (parent: Node, name: string, { x = 0, y = 0, width, height }: Place, zIndex?: number): Node =>
  parent.addChild(new Node(name).setContentSize(width, height).setPosition(x, y), zIndex);

/** Fills a node with a colour or a picture, which always stays as large as the node. `alpha`: 0 to 255. */
export function fill(node: Node, color: number, alpha = 255, picture: Picture = 'white_dot'): Node {
  const filler = node.addChild(new Node('filler'), -1);
  const sprite = filler.addComponent(Sprite);
  sprite.sizeMode = 'custom';
  sprite.type = 'sliced';
  sprite.loadSpriteFrame(`_zvsdk_ui/${picture}`);
  filler.color = color;
  filler.opacity = alpha;
  const follow = () => {
    filler.setContentSize(node.width, node.height);
    filler.setPosition((0.5 - node.anchorX) * node.width, (0.5 - node.anchorY) * node.height);
  };
  node.on('size-changed', follow, filler);
  follow();
  return filler;
}

interface Writing extends Partial<Place> {
  size?: number;
  color?: number;
  overflow?: Overflow;
  align?: Label['align'];
  lineHeight?: number;
}
/** Adds a text. It is shown as it stands, never read as markup, because it may come from elsewhere. */
export function write(parent: Node, text: string, style: Writing = {}): Label {
  const { x = 0, y = 0, width = 0, height = 0, size = 20, color = 0xffffff, overflow = 'none', align = 'center', lineHeight } = style;
  const node = box(parent, 'label', { x, y, width, height });
  node.color = color;
  const label = node.addComponent(Label);
  label.align = align;
  return label.set({ fontSize: size, overflow, string: text, ...(lineHeight && { lineHeight }) });
}
