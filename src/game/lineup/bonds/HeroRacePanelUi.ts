/*
 * Draws the bonds of a line-up: a coloured text with the total bonus and a list with one entry for
 * each bond. The panel hands the heroes it is given to HeroRaceService for both parts and stores
 * nothing itself. Each list item then derives its look from its own entry, lighting single steps
 * by their ids.
 */
import { ParseData2 } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { setHtmlTextShow } from '../../../ui/tools/colouredText.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { BondHero, BondRow } from './bonds.ts';
import type { BondEntry } from './HeroRaceService.ts';

const COLOUR = { name: '#d98500', condition: '#1d2120', bonus: '#009b04', inactive: '#75664f' } as const;
/** The `kind` of coloured text that can have a space after its words: "colour:words: ". */
const WITH_ROOM = 3;

/** "坦克:1#治疗:2" reads "坦克*1  治疗*2". */
const conditionText = (row: BondRow): string =>
  ParseData2(row.text)
    .slice(0, 5)
    .map(([name, count = '']) => `${name}*${count}`)
    .join('  ');

/** A bond with its steps, by race or by class. The active step is lit. */
class HeroRaceItemUi extends sceneItem('HeroDmbl/HeroRaceItem')<BondEntry> {
  override dataChange({ configArr, activateArr }: BondEntry): void {
    // The ids in activateArr come from all bonds, so this one is active only if one of its own
    // rows is among them.
    const isActive = configArr.some((row) => activateArr.includes(row.id));
    // Icon and name come from the last step, even when a lower one is active.
    const { icon = '', name = '' } = configArr.at(-1) ?? {};
    this.x_icon.skin = icon;
    this.x_icon.gray = !isActive;
    this.x_name.text = name;
    this.x_name.color = isActive ? COLOUR.name : COLOUR.inactive;
    this.x_activ.visible = isActive;
    this.x_bg.skin = isActive ? 'HeroDmbl/img_race_attBg.png' : 'PublicImage/img_listBg.png';
    this.x_point.skin = `HeroDmbl/img_point_${isActive ? 1 : 0}.png`;
    // The layout sets the limit: a bond with fewer steps than lines hides the rest, and steps
    // beyond the last line are not drawn.
    for (const [i, line] of family(this, 'x_raceLabBox').entries()) {
      const row = configArr[i];
      line.visible = row !== undefined;
      if (row) this.#showStep(i, row, activateArr.includes(row.id));
    }
  }

  #showStep(index: number, row: BondRow, isActive: boolean): void {
    // Relies on the layout having one label of both kinds for each box, matched by index.
    const [condition, bonus] = [family(this, 'x_raceLab')[index]!, family(this, 'x_raceAttlab')[index]!];
    condition.text = conditionText(row);
    condition.color = isActive ? COLOUR.condition : COLOUR.inactive;
    bonus.text = getInstance('HeroRaceService').getYokeAttMsg(row);
    bonus.color = isActive ? COLOUR.bonus : COLOUR.inactive;
  }
}

/** The bonus that a team has, and every bond that there is. */
export class HeroRacePanelUi extends smallPanel('HeroDmbl/HeroRacePanel')<readonly BondHero[]> {
  override initData(heroes: readonly BondHero[]): void {
    const bonds = getInstance('HeroRaceService');
    this.x_lab1.text = TxtContents.RACE_EFFECT3;
    this.x_lab2.text = TxtContents.RACE_EFFECT4;
    this.x_lab3.text = TxtContents.RACE_EFFECT1;
    // Colours in this text have no leading #, unlike those in COLOUR, since # separates its
    // segments.
    setHtmlTextShow(this.x_allAtt, bonds.getRaceAttStr(heroes), 22, '394456', 600, true, false, WITH_ROOM);
    EuiUtil.setListData(this.x_attList, HeroRaceItemUi, bonds.getRaceListArr(heroes));
  }
}
registerView('HeroRacePanelUi', HeroRacePanelUi);
