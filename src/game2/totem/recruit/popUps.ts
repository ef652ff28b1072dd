/*
 * Two small panels that the recruit board opens for its current pool: one lists the prizes with
 * their chances, the other who has drawn what. The first is filled from the tables; the second
 * turns the service's records into one rich text and builds it again when the service has loaded
 * new data.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { costItems } from '../../../game/common/cost.ts';
import { colouredLine, markupOfLine } from '../../../game/social/notice/colouredLine.ts';
import type { SoulPrizeInfo } from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { getShowProbaByType, type Pool, type ShownOdds } from './pools.ts';

/** A prize with its chance. */
class TotemAwardItem extends sceneItem('Game2/Totem/TotemPackItem')<ShownOdds> {
  override dataChange({ award, words }: ShownOdds): void {
    this.x_free.visible = this.x_barBox.visible = this.x_red.visible = false;
    this.x_name.visible = true;
    this.x_name.text = words;
    showAward(this.x_propRT, award);
  }
}

/** The chances of a pool. */
export class TotemAward extends smallPanel('Game2/Totem/TotemAward')<Pool> {
  override initData(type: Pool): void {
    this.x_title.text = T.TOTEM15;
    // Hot prizes stand here one by one, each with its share of the chance, so the list need not
    // match the cells of the board.
    EuiUtil.setListData(this.x_list, TotemAwardItem, getShowProbaByType(type));
  }
}
registerView('TotemAward', TotemAward);

/** The colours for names of things on a dark ground. */
const LIGHT_NAMES = 1;
/**
 * Written without a leading `#`; `lineOf` cuts the first character off the name colour to match.
 */
const PLAYER = '8ee88f';
const WORDS = 'eadcd4';

/** "凌霄客 获得 烛龙残片*10" */
function lineOf({ name, award }: SoulPrizeInfo): string {
  // Only the first thing of an award is named. If there is none, the prize's words stay empty.
  const [thing] = costItems(award);
  const colour = Contents.nameColour(thing?.quality ?? 0, LIGHT_NAMES).slice(1);
  const prize = { words: thing ? `${thing.name}*${thing.num}` : '', colour };
  const line = [{ words: name, colour: PLAYER }, { words: ` ${T.HUODE} `, colour: WORDS }, prize];
  return markupOfLine(colouredLine(line, 'bar'));
}

/** Who has drawn what from a pool. */
export class TotemRecruitRecords extends smallPanel('Game2/Totem/TotemRecruitRecords')<Pool> {
  override initData(): void {
    // Read anew at each call, since the service replaces its lists instead of extending them.
    // `recvMsg` passes no argument, hence `this.data`.
    const records = getInstance2('TotemRecruitService').getDrawRecord(this.data);
    this.x_html.markup = records.map(lineOf).join('<br/>');
    this.x_empty.visible = records.length === 0;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOTEMRECRUIT_MSG);
  }
  override recvMsg(): void {
    this.initData();
  }
}
registerView('TotemRecruitRecords', TotemRecruitRecords);
