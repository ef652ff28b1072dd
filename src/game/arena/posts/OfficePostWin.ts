/*
 * Puts the season's stars into the pop-up of a won fight for the posts, where awards would stand:
 * the number so far, the next goal and what this fight has added. The service must have stored the
 * new stars before the pop-up reads them.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightOutcome } from '../../battle/fightTypes.ts';
import { WinUi } from '../../battlestage/results/WinUi.ts';
import { fillBar } from '../../battlestage/unit/bars.ts';

const FULL_BAR = 334;

/** How far the season's stars have come towards the next award. */
class StarLine extends sceneNode('OfficePost/OfficePostWin') {
  constructor(goal: number) {
    super();
    const posts = getInstance('OfficePostService');
    const stars = Math.min(posts.getTotleStar(), goal);
    // If the posts can't give as many stars as the goal asks for, having them all is enough: with
    // 21 possible and a goal of 25, 21 completes it.
    const isComplete = stars >= Math.min(posts.getMaxStar(), goal);
    fillBar(this.x_starBar, stars / goal, FULL_BAR);
    this.x_stars.text = `${stars}/${goal}`;
    this.x_gain.text = isComplete
      ? T.OFFICEPOST26
      : `${T.OFFICEPOST25} ${Math.max(stars - posts.lastStar, 0)} ${T.XING}`;
  }
}

/** The usual pop-up of a won fight, with the stars in place of awards. */
export class OfficePostWin extends WinUi {
  constructor(isQieChu = true) {
    super('', FightCMD.OFFICEPOST, isQieChu);
  }

  override initData(outcome: FightOutcome): void {
    super.initData(outcome);
    const next = getInstance('OfficePostService').getNextStarInfo();
    // Happens only with an empty award table; the usual pop-up then stays as it is.
    if (!next) return;
    this.x_get.text = getInstance('OfficePostService').wasForPost ? T.POST_TAKEN : T.GUANQIATIAOZHAN;
    this.x_noAward.visible = false;
    this.x_list.parent?.addChild(new StarLine(next.starNum)).pos(this.x_list.x, this.x_list.y);
  }
}
registerView('OfficePostWin', OfficePostWin);
