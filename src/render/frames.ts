import { engine } from '@/engine/engine';
import { pageClock } from '@/engine/platform/pageClock';
import type { Screen } from './screen';

/** Shortest frame in milliseconds. Rules that count frames expect sixty a second, so faster screens get no more. */
const SHORTEST = 1000 / 60;
/** Longest frame in milliseconds. Longer gaps aren't made up for, because the page was asleep. */
const LONGEST = 100;
/** Milliseconds by which a frame may come early, because screens aren't quite regular. */
const JITTER = 1;

/** Notices that cover the whole page, such as the request to turn a phone that is held upright. They are in `index.html`. */
const notices = document.getElementsByClassName('notice');
const isCovered = (): boolean => [...notices].some((notice) => getComputedStyle(notice).display !== 'none');

/** Runs the game while the page can be seen and no notice covers it. */
export function runFrames(screen: Screen): void {
  let last = performance.now();
  let passed = 0;
  let due = 0;
  let played = last;
  const tick = (now: number) => {
    requestAnimationFrame(tick);
    passed += now - last;
    due += now - last;
    last = now;
    const bCovered = isCovered();
    pageClock.cover(bCovered);
    if (bCovered) passed = due = 0;
    if (due < SHORTEST - JITTER) return;
    // The rest counts for the next frame, so that the average is right. It is at most one frame, so that a late one isn't followed by two.
    due = Math.min(due - SHORTEST, SHORTEST);
    const dt = Math.min(passed, LONGEST) / 1000;
    passed = 0;
    const begun = performance.now();
    // Building a new scene may take as much of a frame as drawing its pictures: on a slow machine, one piece a frame would be a long wait.
    const most = begun - played;
    engine.frame(dt, () => performance.now() - begun < most);
    played = performance.now();
    screen.draw();
  };
  requestAnimationFrame(tick);
}
