import { rows } from '@/cfg';
import { story } from '../../goods/talk';

/** Talks with 雷叔 at the brick site. */
export default rows('story_db', 'later', [
  // After the first shift, with little earned or with enough. 雷叔 mentions the minimum pay only to a player who needs it.
  ...story(501, [
    ['lei/angry>sad', '停！先坐下。你喘得比吊车还响。'],
    ['role/sad', '雷叔，我胳膊……抬不起来了。'],
    ['lei/smile', '我头一天搬砖，砸了自己两只脚，还是同一块砖。'],
    ['lei', '头一班保底四十，差的我补上。明天记得把胳膊也带来。'],
  ]),
  ...story(510, [
    ['lei/wow', '停！……头一班下来，你还站着？'],
    ['role/happy', '雷叔，砖不重，就是多。'],
    ['lei/happy', '行，这话我记下了。砖不认得你，你也别跟它客气。工钱当场结清！'],
  ]),

  // Before the first shift of a stage that brings something new
  ...story(308_001_010, [
    ['lei', '这一班多了铺路砖，灰的，比红的值钱。看清牌子上画的哪种，再去拿。'],
    ['role/wow', '拿错了怎么办？'],
    ['lei/smile', '坑边站着别动，它自己会下去。别把自己也扔了，我还得给你结账。'],
  ]),
  ...story(308_001_020, [
    ['lei/talk>wow', '今天的吊篮大了一号，一趟不一定装得满。'],
    ['role/sad', '那橙色的急篮呢？'],
    ['lei', '先装它。它跟末班车一个脾气，说走就走。'],
  ]),
  ...story(308_001_030, [
    ['lei', '蓝的，瓷砖。一块顶三块红砖的钱。'],
    ['role/wow', '那要是摔了……'],
    ['lei/happy', '所以叫你搬，没叫我搬。'],
  ]),
]);
