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
/** Finds out whether a node is called so. A look at the screen asks thousands of them, and nothing else bears the name of a view. */
function calledSo(name: string): (node: Node) => boolean {
  if (!hasView(name)) return (node) => node.name === name || bindingOf(node)?.field === name || says(node, name);
  const View = viewClass(name);
  return (node) => node.name === name || node.constructor === View;
}

/** Whether it is a dialog that nobody has opened: whoever waits for one asks in each frame, and need not look through the whole screen. */
function isClosed(name: string): boolean {
  const View = hasView(name) ? viewClass(name) : undefined;
  return View?.kind === 'dialog' && !DialogBase.opened.some((dialog) => dialog.constructor === View);
}

/** Words lie on a button: a finger on them reaches it. */
function isReached(part: Node, name: string, at: Point): boolean {
  let node: Node | null = part;
  for (let up = says(part, name) ? 4 : 1; node && up > 0; up--, node = node.parent) if (engine.touches.reaches(node, at)) return true;
  return false;
}

/**
 * The parts of that name, or with these words, on the screen, the topmost first. `path` may name what they stand in: `vPromptDialog/button2`. With
 * `bAny` the first one that is found is enough.
 */
function partsCalled(path: string, bAny = false): Node[] {
  const steps = path.split('/');
  if (steps.some(isClosed)) return [];
  const names = steps.map(calledSo);
  const found: Node[] = [];
  const look = (node: Node, open: typeof names) => {
    // What waits for its pictures is cut off whole.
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

/** Whatever the present screen is made of. */
export function viewsOnScreen(node: Node = engine.scene): string[] {
  if (!node.activeInHierarchy) return [];
  return [viewNameOf(node.constructor), ...node.children.flatMap((child) => viewsOnScreen(child))].filter(Boolean);
}
/** An open dialog, or else any view of that name. */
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

/** The buttons in the view that the path names first, or on the whole screen. */
function buttonsNear(path: string): string {
  const names = new Set<string>();
  (partsCalled(path.split('/')[0]!)[0] ?? engine.scene).walk((node) => {
    const binding = bindingOf(node);
    if (binding?.touchable && node.activeInHierarchy) names.add(binding.field);
  });
  return [...names].join(', ');
}

const called = (node: Node): string => viewNameOf(node.constructor) || bindingOf(node)?.field || node.name;

/** Where a finger finds a part, in design units from the lower left corner of the screen. */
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
    // Another of that name is not meant: a moment later this one can be tapped.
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
/** What a finger reaches now: what it is called, behind its view, and where it is. */
export function inReach(): { name: string; at: Point }[] {
  const found: { name: string; at: Point }[] = [];
  const look = (node: Node, view: string): void => {
    if (!node.activeInHierarchy || node.clip?.width === 0) return;
    if (node.hasListener(TOUCH.start, false) && node.name !== LID) {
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
