/** Some browsers lack `lock`. */
type Turnable = ScreenOrientation & { lock?: (to: 'landscape') => Promise<void> };

/**
 * Lets the game fill a phone's whole screen from the first tap on, in landscape even where rotation is locked. A tap on the request to turn the phone
 * does so again. Browsers that don't allow it keep their window.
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
