import { engine } from '@/engine/engine';
import { wish } from '@/engine/layout';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { leastGrowth } from '@/engine/text/legible';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { cover, fill, name, type Place, picture, pointTo, settle, words } from './build';
import { type All, type Piece, type Pieces, piece } from './piece';
import { placeOf } from './placeOf';
import { type SpeakerLook, SpeakingPortrait } from './SpeakingPortrait';
import { color, type TextKind } from './style';
import { scenePicture } from './windowSky';
import { mainButton, row } from './words';

/** A bubble whose tail points to the speaker. */
function spoken(kind: TextKind, speaker: 'left' | 'above' | 'below' = 'left') {
  const { node, label } = words('', kind, { width: 10, evenly: true });
  const bubble = new Node();
  cover(bubble, 'speech');
  bubble.addChild(node);
  fill(bubble, 'column', [], { padding: { left: 16, right: 16, top: 8, bottom: 10 } });
  pointTo(bubble, { speaker });
  return { bubble, label };
}

/** Height above a window's edge that a keeper needs: the person who looks over this edge. */
export const KEEPER_HEIGHT = 84;
/** Returns the width at which a keeper's lines break. On a wide phone the lines are longer, because the letters are larger. */
const widestLine = (): number => 300 + Math.max(0, Math.min(90, (engine.width - 1024) / 2));
/** Highest point of a bubble, measured from the middle of the screen. Higher up it would leave the screen. */
const HIGHEST = 284;

/** How far the window's close button reaches over the edge. The keeper's bubble hangs above this button. */
const DISC = 20;

/**
 * A person who looks over a window's edge, with both hands on it.
 * `behind`: the node that is drawn under the window. `before`: the nodes that are drawn over it. `stand` places all of them.
 */
export function keeper(look: SpeakerLook, widest?: number) {
  const portrait = picture('', { width: 124, height: 143 });
  const hands = picture('', { width: 132, height: 21 });
  const { bubble, label } = spoken('label');
  const speaker = portrait.addComponent(SpeakingPortrait);
  let [x, edge, clear] = [0, 0, DISC];
  const place = () => {
    portrait.setPosition(x, edge + 17);
    hands.setPosition(x, edge - 1);
    bubble.setPosition(x + 74 + bubble.width / 2, Math.min(edge + clear + bubble.height / 2, HIGHEST - bubble.height / 2));
  };
  bubble.on('size-changed', place);
  const pictures = { portrait: portrait.getComponent(Sprite)!, hands: hands.getComponent(Sprite)! };
  speaker.use(
    {
      ...pictures,
      line: label,
      get widest() {
        return widest ?? widestLine();
      },
    },
    look,
  );
  const stand = (atX: number, atEdge: number, scale = 1) => {
    [x, edge, clear] = [atX, atEdge, DISC * scale];
    place();
  };
  return { behind: name(portrait, 'keeper', speaker), before: [hands, bubble], stand };
}

const NARROW = 400;
/** Width of a portrait and of a scene, as multiples of their height. */
const SHAPES = { portrait: 200 / 230, scene: 1440 / 576 };
/** Width of the paper rim that stays visible round a scene. */
const MARGIN = 8;

/** A picture of a place that fills a box. What is too wide is cut off. */
export function placeBehind(at: string, width: number, height: number): Node {
  const wide = Math.max(width, height * SHAPES.scene);
  const box = new Node().setContentSize(width, height);
  box.clip = box.localBounds;
  box.addChild(scenePicture(at, wide));
  wish(box, { free: true });
  return box;
}

/**
 * A person in front of a picture of the place where they are. Both end at the same lower edge.
 * @piece screens
 */
export const inPlace = <B>(at: string, person: Piece<B>, { width, height }: { width: number; height: number }): Piece<B> =>
  piece(() => {
    const page = new Node();
    cover(page, 'inset');
    page.addChild(placeBehind(at, width - 2 * MARGIN, height - 2 * MARGIN));
    page.addChild(person.build());
    return fill(page, 'column', [], { justify: 'end', width, height, padding: { bottom: MARGIN } });
  });

export interface MeetingLook extends SpeakerLook {
  /** Place of `scene/` where the person stands, such as `agency`. If missing, it is the person's usual place. */
  at?: string;
}

/** A person at a place who says something, with the answers below the words. */
export const meeting = <const N extends string, const P extends Pieces>(
  field: N,
  { who, at = placeOf(who), ...words }: MeetingLook,
  place: Place,
  answers: P,
): Piece<All<P> & { [K in N]: SpeakingPortrait }> =>
  piece(() => {
    const look = { who, ...words };
    const { width = 560, height = 240 } = place;
    const narrow = width < NARROW;
    const tall = narrow ? 170 : Math.min(270, height * 0.85);
    const portrait = picture('', { width: tall * SHAPES.portrait, height: tall });
    wish(portrait, { align: narrow ? 'center' : 'end' });
    const { bubble, label } = spoken('body', narrow ? 'above' : 'left');
    const beside = new Node();
    beside.addChild(bubble);
    fill(beside, 'column', answers, { gap: 18 });
    const page = new Node();
    cover(page, 'inset');
    if (at) page.addChild(placeBehind(at, width - 2 * MARGIN, height - 2 * MARGIN));
    for (const part of [portrait, beside]) page.addChild(part);
    fill(page, narrow ? 'column' : 'row', [], { gap: narrow ? 12 : 24, justify: 'center', width, height, padding: { bottom: at ? MARGIN : 0 } });
    const speaker = page.addComponent(SpeakingPortrait);
    speaker.use({ portrait: portrait.getComponent(Sprite)!, line: label, widest: Math.min(340, width - (narrow ? 60 : tall + 80)) }, look);
    return name(settle(page, place), field, speaker, place);
  });

/** A person who stands in a scene. Their words are above the head, or `beside` it if there is no room above. */
export const standing = <const N extends string>(
  field: N,
  look: SpeakerLook,
  place: Place & { width: number; widest?: number; beside?: boolean },
): Piece<{ [K in N]: SpeakingPortrait }> =>
  piece(() => {
    const height = place.width / SHAPES.portrait;
    const node = new Node().setContentSize(place.width, height);
    const portrait = node.addChild(picture('', { width: place.width, height }));
    const { bubble, label } = spoken('label', place.beside ? 'left' : 'below');
    node.addChild(bubble);
    const hang = () =>
      place.beside ? bubble.setPosition(place.width * 0.42 + bubble.width / 2, height * 0.2) : bubble.setPosition(0, height / 2 + bubble.height / 2);
    bubble.on('size-changed', hang);
    hang();
    const speaker = node.addComponent(SpeakingPortrait);
    speaker.use(
      {
        portrait: portrait.getComponent(Sprite)!,
        line: label,
        // On a small screen the letters are larger. The lines are then longer too, so that there aren't more of them.
        get widest() {
          return (place.widest ?? 200) * leastGrowth(label.fontSize);
        },
      },
      look,
    );
    return name(settle(node, place), field, speaker, place);
  });

/**
 * A pale icon of something that isn't there yet, on an empty plate. For pages that already have a keeper or a button.
 * @piece screens
 */
export const missingThing = (missing: string): Piece =>
  piece<{}>(() => {
    const plate = picture('2d/ui/kit/round76-plain');
    const thing = picture(`icon/${missing}`, { width: 46, height: 46 });
    thing.color = color.edge;
    thing.opacity = 120;
    thing.y = 3;
    plate.addChild(thing);
    return plate;
  });

export interface EmptyLook extends MeetingLook {
  /** Icon of what isn't there yet. */
  missing: string;
  /** Text of the button. */
  leads: string;
  /** Path point to which the button leads, with all screens closed. If missing, the view decides in `onTouchButtonFill`. */
  to?: string;
}

/**
 * A page with nothing on it yet: a person, an icon of what is missing, and a button that leads there.
 * `emptyPage({ who, says, missing: 'trophy', leads: '去人才市场', to: 'BuildingTalentMarket' }, { width, height })` closes all screens and lets the player
 * walk to the place. Without `to` the view decides in `onTouchButtonFill` where the button leads. The view gets the field `emptyPage`, to hide the
 * page or let the person speak, and `buttonFill`.
 * @piece screens
 */
export const emptyPage = (
  { missing, leads, to, ...look }: EmptyLook,
  place: Place = {},
): Piece<{ emptyPage: SpeakingPortrait; buttonFill: ScleableButton }> => {
  const button = mainButton('buttonFill', leads, { height: 54 });
  const leading: typeof button = piece(() => {
    const node = button.build();
    node.getComponent(ScleableButton)!.registerOnTouchCallback(() => {
      game.mgrDirector.closeAllViews();
      leadTo(to!);
    });
    return node;
  });
  const way = [missingThing(missing), to ? leading : button] as const;
  return meeting('emptyPage', look, place, [row(way, { gap: (place.width ?? 560) < NARROW ? 8 : 18 })]);
};
