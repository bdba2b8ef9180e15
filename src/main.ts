import './features';
import { ASSET, assets } from './engine/assets';
import { useSpeaker } from './engine/audio/audioSource';
import { useTextInput } from './engine/editBox';
import { engine } from './engine/engine';
import { browserPlatform } from './engine/platform/browserPlatform';
import { usePlatform } from './engine/platform/platform';
import { listen } from './render/input';
import { loadFonts, openScreen } from './render/screen';
import { TextField } from './render/textField';
import { game } from './zvframework/game';

/** Longer gaps are not made up for: the page was asleep. */
const LONGEST_FRAME = 0.1;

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
  usePlatform(browserPlatform);
  const [screen] = await Promise.all([openScreen(document.body), assets.start()]);
  const signs = await assets.fetch('text/signs', ASSET.text);
  await loadFonts(signs.data as string);
  listen(screen.canvas, screen.scale);
  useTextInput(new TextField(document.body, screen.scale));
  hearFromFirstTouch();
  engine.start();
  if (new URLSearchParams(location.search).has('kit')) {
    const { kitGallery } = await import('./kit/gallery');
    engine.canvas.addChild(kitGallery.build());
  } else {
    game.mgrDirector.openRoots();
    game.mgrDirector.enterScene('vLoadingScene');
  }
  let last = performance.now();
  const frame = (now: number) => {
    engine.frame(Math.min(LONGEST_FRAME, (now - last) / 1000));
    screen.draw();
    last = now;
    requestAnimationFrame(frame);
  };
  requestAnimationFrame(frame);
}

void start();
