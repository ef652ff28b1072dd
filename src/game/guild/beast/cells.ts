/*
 * Fills the list cells of the beast screen and of its bonus panel. Cells for beasts and realms get
 * a bare table row and look up the live state in GuildDogzService, so they are right only as of
 * the last time their list was set. A tap on a beast stores it as the selection and announces it
 * by a message, which the screen answers by redrawing.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { BonusLine } from './attributes.ts';
import type { BeastRow, RealmRow } from './GuildDogzInfo.ts';

declare module '../../../core/Message.ts' {
  // Gives the message its payload type, so that senders have to pass a table row and not the
  // beast's state.
  interface EventData {
    GUILDDOGZ_SELECT: BeastRow;
  }
}

const beasts = () => getInstance('GuildDogzService');
const realmColour = { reached: '#009b04', ahead: '#75664f' } as const;

export class GuildDogzList extends sceneItem('GuildDogz/GuildDogzList')<BeastRow> {
  override dataChange(row: BeastRow): void {
    const beast = beasts().getDogz(row.id);
    // A beast that the service doesn't know counts as locked.
    const isUnlocked = beast?.isUnlocked ?? false;
    const unlock = beast?.getUnlockTxt();
    this.x_icon.skin = row.icon;
    this.x_icon.gray = this.x_zhezhao.visible = !isUnlocked;
    // Shown only if both conditions are met: enough recharged but too few things keeps it hidden.
    this.x_canjihuo.visible = !isUnlocked && Boolean(unlock?.isMoneyCanUnlock && unlock.isPropCanUnlock);
    this.x_name.text = row.name;
    this.x_name.color = Contents.nameColour(row.quality);
    this.x_lv.text = isUnlocked ? `${beast?.lv}${T.JI}` : T.GUILD_DOGZ_LOCKED;
    this.x_select.visible = beasts().selectDogz?.id === row.id;
    this.x_red.visible = beasts().red(row.id);
    // The handler holds on to this row, so it has to be set again whenever the cell gets another
    // one.
    onTap(this.x_ground, () => {
      beasts().selectDogz = row;
      Message.send(MsgCMD.GUILDDOGZ_SELECT, row);
    });
  }
}

/** A realm and the level at which it begins. */
export class GuildDogzJingjieList extends sceneItem('GuildDogz/GuildDogzJingjieList')<{ lv: number; name: string }> {
  override dataChange({ lv, name }: { lv: number; name: string }): void {
    this.x_breaDes.markup = getHtmlText(`#8ee88f:${lv}${T.JI}#ffffff: ${name}`);
  }
}

export class GuildDogzJCTList extends sceneItem('GuildDogz/GuildDogzJCTList')<BonusLine> {
  override dataChange([name, value]: BonusLine): void {
    this.x_name.text = name;
    this.x_num.text = value;
  }
}

export class GuildDogzJiaChiList extends sceneItem('GuildDogz/GuildDogzJiaChiList')<RealmRow> {
  override dataChange({ id, name, text }: RealmRow): void {
    this.x_name.text = name;
    this.x_txt.text = text;
    const beast = beasts().getDogz(beasts().selectDogz?.id ?? 0);
    const realm = beast?.getJingjie();
    // With currId 2, realms 1 and 2 are coloured as reached and 3 as ahead. A locked beast can
    // have a realm too, but none of its realms counts as reached.
    if (realm) this.x_txt.color = beast?.isUnlocked && id <= realm.currId ? realmColour.reached : realmColour.ahead;
  }
}
