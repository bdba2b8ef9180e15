import { engine } from '@/engine/engine';
import { pageClock } from '@/engine/platform/pageClock';
import type { Screen } from './screen';

/** Rules that count in frames expect sixty a second; faster screens get no more. In milliseconds. */
const SHORTEST = 1000 / 60;
/** Longer gaps are not made up for: the page was asleep. */
const LONGEST = 100;
/** Screens are never quite as regular as they say. */
const JITTER = 1;

/** Notices over the whole page, one of which asks to turn a phone that is held upright: `index.html`. */
const notices = document.getElementsByClassName('notice');
const isCovered = (): boolean => [...notices].some((notice) => getComputedStyle(notice).display !== 'none');

/** Runs the game for as long as the page can be seen, and nothing lies over it. */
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
    // What is left over counts for the next frame, so that the mean is right; a late frame is not followed by two.
    due = Math.min(due - SHORTEST, SHORTEST);
    const dt = Math.min(passed, LONGEST) / 1000;
    passed = 0;
    const begun = performance.now();
    // A new scene takes as much of the time as its pictures do: where they come slowly, a piece for each would be a long wait.
    const most = begun - played;
    engine.frame(dt, () => performance.now() - begun < most);
    played = performance.now();
    screen.draw();
  };
  requestAnimationFrame(tick);
}
