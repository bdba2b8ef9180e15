import './firstFeatures';
import { assets } from './engine/assets';
import { useSpeaker } from './engine/audio/audioSource';
import { useTextInput } from './engine/editBox';
import { engine } from './engine/engine';
import { browserPlatform } from './engine/platform/browserPlatform';
import { browserStorage } from './engine/platform/browserStorage';
import { usePlatform } from './engine/platform/platform';
import { keys } from './kit/keys';
import { textStyles } from './kit/style';
import { loadFonts } from './render/fonts';
import { runFrames } from './render/frames';
import { listen } from './render/input';
import { showNotice } from './render/notice';
import { openScreen } from './render/screen';
import { TextField } from './render/textField';
import { fillPhone } from './render/wholeScreen';
import { measureSizes } from './render/writing';
import { game } from './zvframework/game';

/** Browsers play no sound before the first touch, so the code for it is only loaded then. If that fails, the next touch tries again. */
function hearFromFirstTouch(): void {
  const silent = new AbortController();
  const hear = async () => {
    try {
      const { howlerSpeaker } = await import('./engine/audio/howlerSpeaker');
      if (!silent.signal.aborted) useSpeaker(howlerSpeaker);
      silent.abort();
    } catch (error) {
      console.warn('没有声音:', error);
    }
  };
  for (const type of ['pointerup', 'keydown']) window.addEventListener(type, hear, { signal: silent.signal });
}

async function start(): Promise<void> {
  const asked = new URLSearchParams(location.search);
  const hand = asked.has('test') ? new (await import('./pageHand')).PageHand() : null;
  usePlatform(hand?.platform ?? browserPlatform);
  // Downloads begin first, because opening the screen keeps the page busy.
  const listed = assets.start();
  const written = listed.then(loadFonts);
  const [screen] = await Promise.all([openScreen(document.body), listed, browserStorage.open()]);
  listen(screen.canvas, screen.scale);
  useTextInput(new TextField(document.body, screen.scale));
  hearFromFirstTouch();
  fillPhone();
  engine.start();
  if (asked.has('kit')) {
    const { kitGallery } = await import('./kit/gallery');
    engine.canvas.addChild(kitGallery.build());
  } else {
    game.mgrDirector.openRoots();
    keys.listen();
    game.mgrDirector.enterScene('vLoadingScene');
  }
  if (hand) hand.take(screen);
  else runFrames(screen);
  // The first picture doesn't wait for the fonts.
  await written;
  await measureSizes(Object.values(textStyles));
}

const NEWER = '永兴刚换了新样子';
assets.fOnOutdated = () => showNotice(document.body, 'a newer version is served here', `${NEWER}。存档都在，重新进城就好`);
// A newer version has replaced the running one, or the network failed between the two steps of loading a file (`render/fetchCode`).
window.addEventListener('vite:preloadError', ({ payload }) => showNotice(document.body, payload, `${NEWER}，或者网断了一下。存档都在，重新进城就好`));
start().catch((error) => showNotice(document.body, error));
