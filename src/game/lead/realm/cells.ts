/*
 * Draws the two kinds of list cells on the realm's screen, one for awards and one for tasks. Both
 * read their state from `LeadRealmService` at each drawing and hand taps back to it. The award
 * cell listens for messages and redraws itself, while the task cell registers for none here and is
 * drawn when its list gets data.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { escapeMarkup } from '../../../engine/text/markup.ts';
import { Contents } from '../../../ui/Contents.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { RealmAwardRow } from './LeadRealmService.ts';
import type { TaskRow } from './RealmTasks.ts';

/**
 * A cell has room for one icon, so further entries of the award aren't shown. An empty column
 * gives an empty text.
 */
const firstOf = (award: string): string => ParseData3(award)[0] ?? '';

export class LeadRealmAward1 extends sceneItem('LeadRealm/LeadRealmAward')<RealmAwardRow> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEAD_REALM_DRAW_AWARD);
    this.addMessage(MsgCMD.REALM_BREAK_SUCCESS);
  }
  override recvMsg(): void {
    // Redraws whichever award the message is about, since a breakthrough can change the state of
    // several cells.
    this.dataChange(this.data);
  }
  /**
   * In realm 3, an unclaimed award for realm 2 gets the red nodes, one for realm 4 is masked, and
   * a claimed one shows `x_draw`.
   */
  override dataChange({ id, lv, award }: RealmAwardRow): void {
    const realm = getInstance('LeadRealmService');
    showAward(this.x_propRT, firstOf(award));
    this.x_name.text = realm.getConfigByLv(lv)?.realmName ?? '';
    for (const it of [this.x_red, this.x_red1]) it.visible = realm.getAwardRedPoint(id, lv);
    for (const it of [this.x_mask, this.x_mask1]) it.visible = lv > realm.getRealmLv();
    for (const it of [this.x_mask2, this.x_draw]) it.visible = realm.getAwardStage(id);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_red1) getInstance('LeadRealmService').drwaAward(this.data);
  }
}

export class LeadRealmTask extends sceneItem('LeadRealm/LeadRealmTask')<TaskRow> {
  override dataChange(row: TaskRow): void {
    const realm = getInstance('LeadRealmService');
    const [isClaimed, isDone] = [realm.getTaskStage(row.id), realm.isDone(row)];
    const { count, need } = realm.progressOf(row);
    // A finished task shows its goal instead of the count, so 7 of 5 reads 5/5.
    const have = `<font color="#${Contents.getCostColor(isDone, 0)}">${digitalConversion(isDone ? need : count)}</font>`;
    this.x_name.markup = `${escapeMarkup(row.name)}<br/>(${have}/${digitalConversion(need)})`;
    showAward(this.x_propRT, firstOf(row.award));
    this.x_over.visible = isClaimed;
    this.x_draw.visible = !isClaimed;
    this.x_red.visible = isDone;
    this.x_draw.label = isDone ? T.LINGQU : row.skip ? T.QIANWANG : T.WEIDACHEGN;
    paintButton(this.x_draw, isDone ? 'yellow' : row.skip ? 'blue' : 'grey');
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_draw) return;
    const realm = getInstance('LeadRealmService');
    // An unfinished task that leads nowhere also goes to `overTask`, which then sends no request
    // but only the message to redraw.
    if (realm.isDone(this.data) || !this.data.skip) realm.overTask(this.data);
    else getInstance('PackService').jumpView(this.data.skip);
  }
}
