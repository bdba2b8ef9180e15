import { cfg } from '@/cfg';
import { bringComforts, type Pastime } from '@/world/home/comforts';
import { trips } from '@/world/trips';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { PASTIMES } from '../pastimes';
import { SUPPER_ASKED } from '../supperAsked';

/** Returns the story that asks what to eat, a different one each evening. */
function questionOf(guests: readonly string[]): number {
  const { family, brother, waiting, alone } = SUPPER_ASKED;
  const asked = guests.includes('NPCBrother') ? brother : guests.includes('NPCMother') ? family : guests.length > 0 ? waiting : alone;
  return asked[game.mgrGameTimer.getCurDayIndex() % asked.length]!;
}

const offered = (pastime: Pastime) =>
  PASTIMES[pastime].map((id) => cfg.get_fix_NPC_option_db(id)).find((row) => row && game.GameProxy.isOffered(row));

bringComforts({
  isSupperTime: () => game.mgrAtHome.isSupperTime(),
  laySupper(guests, served) {
    const { mgrAtHome, mgrStory, mgrTip } = game;
    const courses = mgrAtHome.getCourses(guests);
    const options = courses.map((course) => ({ content: mgrAtHome.tellCourse(course) }));
    mgrStory.playStory(questionOf(guests), '', [...options, { content: '等会儿再吃' }], (number) => {
      const course = courses[number - 1];
      if (!course) return;
      const eat = () => {
        const refused = mgrAtHome.eat(course);
        if (refused) mgrTip.showMsgTip(refused);
        else served({ icon: course.icon, talk: mgrAtHome.drawTalk(guests) });
      };
      takeTime({ minutes: mgrAtHome.SUPPER, price: course.price, meal: 'alone' }, eat);
    });
  },
  clearTable: () => game.mgrAtHome.clearTable(),

  mayPass: (pastime) => offered(pastime) !== undefined,
  pass(pastime) {
    const row = offered(pastime);
    if (row) game.GameProxy.tryUseOption(row);
  },

  getBed: (home) => game.mgrAtHome.getBed(home),
  keepBed: (home, bed) => game.mgrAtHome.keepBed(home, bed),
  lieDown() {
    const { mgrAtHome, mgrDay, mgrGameTimer, mgrHud, mgrLove, mgrNight, mgrTip } = game;
    const bLate = mgrGameTimer.getHour() >= mgrDay.BEDTIME;
    // The player's bed for the night may be in another home, for example while this home still dries. Then they can only rest here.
    const elsewhere = mgrNight.isAtBed() ? '' : `${mgrNight.tellBed()}\n`;
    // Without the rent the flat stays shut for the night. Then the player is told where there is a bed, as by the button in the street that ends the
    // day.
    if (bLate && !elsewhere && !mgrNight.hasOpenBed()) mgrHud.endToday();
    else if (bLate && !elsewhere) {
      const words = `${mgrDay.tellWork()}今天就到这儿？\n${mgrLove.tellGuest()}${mgrDay.tellUndone()}${mgrNight.tellTonight()}`;
      const goToBed = () => mgrDay.goToBed();
      if (trips.busy) mgrTip.alertLoss('躺下了', words, '再待会儿', '睡到天亮', goToBed);
      else mgrTip.alertPrompt2('躺下了', words, '再待会儿', '睡到天亮', null, goToBed);
    } else if (mgrAtHome.hasRested()) mgrNight.tellUntilBed('躺不住了', `${elsewhere}今天眯过了。`);
    else
      mgrNight.tellUntilBed('躺下了', `${elsewhere}${mgrLove.tellGuest()}眯一个钟头：${mgrAtHome.tellRest()}`, [
        '眯一会儿',
        () => takeTime({ minutes: 60, price: 0 }, () => mgrAtHome.rest()),
      ]);
  },
  cook: (guests, fOnLeave) => void game.mgrDirector.openDialog('vCookDialog', { guests, fOnLeave }),
});
