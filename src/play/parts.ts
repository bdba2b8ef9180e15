import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { TOUCH } from '@/engine/touch';
import { bindingOf } from '@/zvframework/view/binding';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { LID } from '@/zvframework/view/lateTap';
import { hasView, viewClass, viewNameOf } from '@/zvframework/view/registry';
import type { ViewBase } from '@/zvframework/view/ViewBase';

const says = (node: Node, words: string): boolean => node.getComponent(Label)?.string === words;
/**
 * Returns a function that tells whether a node has this name or these words. For the name of a view it compares only classes, because a search asks
 * thousands of nodes.
 */
function calledSo(name: string): (node: Node) => boolean {
  if (!hasView(name)) return (node) => node.name === name || bindingOf(node)?.field === name || says(node, name);
  const View = viewClass(name);
  return (node) => node.name === name || node.constructor === View;
}

/**
 * Whether this is the name of a dialog that isn't open. A script that waits for one asks in each frame, and needn't search the whole screen for it.
 */
function isClosed(name: string): boolean {
  const View = hasView(name) ? viewClass(name) : undefined;
  return View?.kind === 'dialog' && !DialogBase.opened.some((dialog) => dialog.constructor === View);
}

/** Whether a finger reaches the part at this point. Words on a button count as reached if the button is. */
function isReached(part: Node, name: string, at: Point): boolean {
  let node: Node | null = part;
  for (let up = says(part, name) ? 4 : 1; node && up > 0; up--, node = node.parent) if (engine.touches.reaches(node, at)) return true;
  return false;
}

/**
 * Returns the parts on the screen with this name or these words, the topmost first. `path` may name the view before it: `vPromptDialog/button2`.
 * `bAny`: one part is enough.
 */
function partsCalled(path: string, bAny = false): Node[] {
  const steps = path.split('/');
  if (steps.some(isClosed)) return [];
  const names = steps.map(calledSo);
  const found: Node[] = [];
  const look = (node: Node, open: typeof names) => {
    // A view that waits for its pictures is cut off completely.
    if (!node.activeInHierarchy || node.clip?.width === 0) return;
    const rest = open[0]!(node) ? open.slice(1) : open;
    if (rest.length === 0) found.unshift(node);
    for (const child of node.orderedChildren) {
      if (bAny && found.length > 0) return;
      look(child, rest.length ? rest : open);
    }
  };
  look(engine.scene, names);
  return found;
}

/** Returns the names of all views on the screen. */
export function viewsOnScreen(node: Node = engine.scene): string[] {
  if (!node.activeInHierarchy) return [];
  return [viewNameOf(node.constructor), ...node.children.flatMap((child) => viewsOnScreen(child))].filter(Boolean);
}
/** Returns the open dialog of this name, or else any view of this name. */
export function viewOnScreen(name: string): ViewBase | undefined {
  let found: Node | undefined = DialogBase.CUR_VIEWS[name];
  const View = viewClass(name);
  if (!found)
    engine.scene.walk((node) => {
      if (node.constructor === View) found = node;
    });
  return found as ViewBase | undefined;
}
export const isOnScreen = (path: string): boolean => partsCalled(path, true).length > 0;

/** Returns the buttons in the view that the path names first, or on the whole screen. For error messages. */
function buttonsNear(path: string): string {
  const names = new Set<string>();
  (partsCalled(path.split('/')[0]!)[0] ?? engine.scene).walk((node) => {
    const binding = bindingOf(node);
    if (binding?.touchable && node.activeInHierarchy) names.add(binding.field);
  });
  return [...names].join(', ');
}

const called = (node: Node): string => viewNameOf(node.constructor) || bindingOf(node)?.field || node.name;

/** Returns where a finger reaches a part, in design units from the lower left corner of the screen. */
export function touchPlace(path: string): Point {
  const parts = partsCalled(path);
  const name = path.split('/').at(-1)!;
  if (parts.length === 0) throw new Error(`nothing on the screen is called "${path}"; there is ${buttonsNear(path) || 'no button'}`);
  const above: string[] = [];
  for (const part of parts) {
    const { x, y, width, height } = part.worldBounds;
    const at = { x: x + width / 2, y: y + height / 2 };
    if (at.x < 0 || at.y < 0 || at.x > engine.width || at.y > engine.height) continue;
    if (isReached(part, name, at)) return at;
    // Another part of the same name isn't meant: this one can be tapped in a moment.
    if (engine.touches.under(at).at(-1)?.name === LID) throw new Error(`"${path}" takes no tap yet: it has come up under the finger`);
    above.push(engine.touches.under(at).map(called).filter(Boolean).join('/') || 'something that takes no touch');
  }
  throw new Error(
    `"${path}" is there, but a finger does not reach it: it lies ${above.length ? `under ${above.join(' and ')}` : 'beside the screen'}`,
  );
}

/** The first words on a part. */
function wordsOn(node: Node): string {
  const own = node.getComponent(Label)?.string;
  return own || (node.children.map(wordsOn).find(Boolean) ?? '');
}
/** Returns everything that a finger reaches now, with the name of its view and its place. */
export function inReach(): { name: string; at: Point }[] {
  const found: { name: string; at: Point }[] = [];
  const look = (node: Node, view: string): void => {
    if (!node.activeInHierarchy || node.clip?.width === 0) return;
    if ((node.isKeyStop || node.hasListener(TOUCH.start, false)) && node.name !== LID) {
      const { x, y, width, height } = node.worldBounds;
      const at = { x: x + width / 2, y: y + height / 2 };
      const isSeen = at.x > 0 && at.y > 0 && at.x < engine.width && at.y < engine.height;
      if (isSeen && engine.touches.under(at).at(-1) === node) found.push({ name: `${view}/${bindingOf(node)?.field ?? wordsOn(node)}`, at });
    }
    for (const child of node.orderedChildren) look(child, viewNameOf(node.constructor) || view);
  };
  look(engine.scene, '');
  return found;
}
