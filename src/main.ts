import './firstFeatures';
import { assets } from './engine/assets';
import { useSpeaker } from './engine/audio/audioSource';
import { useTextInput } from './engine/editBox';
import { engine } from './engine/engine';
import { browserPlatform } from './engine/platform/browserPlatform';
import { browserStorage } from './engine/platform/browserStorage';
import { usePlatform } from './engine/platform/platform';
import { textStyles } from './kit/style';
import { loadFonts } from './render/fonts';
import { runFrames } from './render/frames';
import { listen } from './render/input';
import { showNotice } from './render/notice';
import { openScreen } from './render/screen';
import { TextField } from './render/textField';
import { measureSizes } from './render/writing';
import { game } from './zvframework/game';

/** Browsers let nothing be heard before the first touch: what plays sounds is only loaded then. */
function hearFromFirstTouch(): void {
  const first = new AbortController();
  const hear = async () => {
    first.abort();
    const { howlerSpeaker } = await import('./engine/audio/howlerSpeaker');
    useSpeaker(howlerSpeaker);
  };
  for (const type of ['pointerup', 'keydown']) window.addEventListener(type, hear, { signal: first.signal });
}

async function start(): Promise<void> {
  const asked = new URLSearchParams(location.search);
  const hand = asked.has('test') ? new (await import('./pageHand')).PageHand() : null;
  usePlatform(hand?.platform ?? browserPlatform);
  // Transfers first: opening the screen keeps the page busy.
  const listed = assets.start();
  const written = listed.then(loadFonts);
  const [screen] = await Promise.all([openScreen(document.body), listed, browserStorage.open()]);
  listen(screen.canvas, screen.scale);
  useTextInput(new TextField(document.body, screen.scale));
  hearFromFirstTouch();
  engine.start();
  if (asked.has('kit')) {
    const { kitGallery } = await import('./kit/gallery');
    engine.canvas.addChild(kitGallery.build());
  } else {
    game.mgrDirector.openRoots();
    game.mgrDirector.enterScene('vLoadingScene');
  }
  if (hand) hand.take(screen);
  else runFrames(screen);
  // The first picture does not wait for its words.
  await written;
  await measureSizes(Object.values(textStyles));
}

start().catch((error) => showNotice(document.body, error));
