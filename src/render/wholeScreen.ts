/** Types leave out what some browsers lack. */
type Turnable = ScreenOrientation & { lock?: (to: 'landscape') => Promise<void> };

/**
 * From the first tap on, a phone's whole screen is the game's, and lies across even where its rotation is locked. So it is again for a tap on the request
 * to turn it. Browsers that don't allow it go on in their window.
 */
export function fillPhone(): void {
  if (!matchMedia('(pointer: coarse)').matches || !document.fullscreenEnabled) return;
  const upright = matchMedia('(orientation: portrait)');
  let bFirst = true;
  const fill = async () => {
    if (document.fullscreenElement || !(bFirst || upright.matches)) return;
    bFirst = false;
    await document.documentElement.requestFullscreen({ navigationUI: 'hide' });
    await (screen.orientation as Turnable).lock?.('landscape');
  };
  window.addEventListener('pointerup', () => fill().catch((error: unknown) => console.info('this browser keeps its window', error)));
}
