import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { ViewBase } from '@/zvframework/view/ViewBase';
import { type Flow, fill, name, skin, words } from './build';
import { type All, type Bound, type Piece, type Pieces, piece } from './piece';
import { color } from './style';
import { area, deco, image, touchable } from './words';

/** Size of the page of an open app, below the phone's status line. It is the same on all phones. */
export const PHONE_PAGE = { width: 308, height: 456 } as const;
const HEAD = 52;
/** How far an app's paper and head continue under the phone's status line and rim. */
const BEYOND = 42;

/**
 * The page of an app on the phone: a head in the app's colour with a way back, and below it the content, 288 wide and 388 high. Gives `buttonBack`,
 * `labelTitle` and `nodePanel`. Its view is a `phoneAppView`.
 */
export const phonePage = <const P extends Pieces>(
  /** `back`: a second name for the way back, if several pages of a view have one. */
  look: { title: string; tint?: number; back?: string } & Flow,
  children: P,
): Piece<All<P> & { buttonBack: ScleableButton; labelTitle: Label; nodePanel: Node }> =>
  piece(() => {
    const { width, height } = PHONE_PAGE;
    const root = new Node().setContentSize(width, height);
    const paper = root.addChild(skin('pagePaper', width, height - HEAD + BEYOND)).setPosition(0, -(HEAD + BEYOND) / 2);
    paper.color = color.paper;
    const head = root.addChild(skin('pageHead', width, HEAD + BEYOND)).setPosition(0, (height - HEAD + BEYOND) / 2);
    head.color = look.tint ?? color.food;
    const middle = height / 2 - HEAD / 2;
    const { node: title, label } = words(look.title, 'name', { x: 0, y: middle });
    root.addChild(name(title, 'labelTitle', label));
    const back = touchable('buttonBack', area({ width: 52, height: 48 }, [deco('arrowLeft')]), { x: 30 - width / 2, y: middle });
    const way = root.addChild(back.build());
    if (look.back) way.name = look.back;
    const content = fill(new Node(), 'column', children, { gap: 6, ...look, width: 288, height: height - HEAD - 16 });
    content.setPosition(0, -HEAD / 2);
    root.addChild(name(content, 'nodePanel', content));
    return root;
  });

/** The player's own face, in the head of a messenger's first page. */
export const ownFace = image('spriteHeader', 40, { x: 122, y: (PHONE_PAGE.height - HEAD) / 2 + HEAD / 2 });

/** The phone in which an app is open. */
export interface Phone extends DialogBase {
  onViewOpen(id: number): void;
  viewBackToMain(id: number): void;
}
export interface PhoneAppContext {
  /** Id of the app's row in `phone_app_db`. */
  id: number;
  dialogRef: Phone;
  fOnViewOpen(id: number): void;
}

export class PhoneApp<C extends object = object> extends ViewBase<C & PhoneAppContext> {
  override onResourceLoaded(): void {
    this.context.dialogRef.onViewOpen(this.context.id);
  }
  /** Called each time the player opens the app, once its prefab has loaded. */
  doShow(): void {}
  onTouchButtonBack(): void {
    this.context.dialogRef.viewBackToMain(this.context.id);
  }
}
/** The base class of an app on the phone: `class vPhoneNews extends phoneAppView<typeof prefab>() { … }`. */
export const phoneAppView = <P, C extends object = object>() => PhoneApp as unknown as new (context?: C & PhoneAppContext) => PhoneApp<C> & Bound<P>;
