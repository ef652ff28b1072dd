import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { setGuidInfoText } from '../../../ui/tools/guide.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { upType } from '../record/HeroLevels.ts';

const BREAK_STEP = 2;

/** Names the button at which the guide is to point, or lets the guide go on when the hero is past its lesson. */
export function addBtnName(hero: HeroInfo, upBtn: Node, wearBtn: Node): void {
  const guide = getInstance('PlotGuideService');
  const lesson = guide.getGuidIndex();
  upBtn.name = wearBtn.name = '';
  if (lesson === GuideCMD.GUID1004) {
    if (hero.getLv() <= 1) upBtn.name = 'guide008';
    else guide.changeTrigger(trigger.guideOver);
  } else if (lesson === GuideCMD.GUID10090) {
    if (hero.getEquipNum() <= 0) wearBtn.name = 'guide009';
    else guide.changeSpeed(1);
  } else if (lesson === GuideCMD.GUID10370) {
    if (hero.getBreakLv() < 1) upBtn.name = 'guide008';
    else guide.changeSpeed(1);
    if (hero.getUpCost()?.type === upType.needsBreak) setGuidInfoText(lesson, BREAK_STEP, T.GUIDE_TEXT53);
  }
}
