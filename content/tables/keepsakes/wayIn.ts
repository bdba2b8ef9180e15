/*
 * Passes the keepsakes' offers, talk and moments together to `wayIn`.
 */
import { keepsakeMoments, keepsakeOffers, keepsakeTalk } from '#content/goods/keepsakes';
import { wayIn } from '#content/wayIn';

export default wayIn({ offers: keepsakeOffers, talk: keepsakeTalk, moments: keepsakeMoments });
