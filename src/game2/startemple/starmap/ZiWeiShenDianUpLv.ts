/*
 * Shows the level of the star map on view beside the next one and lets the player pick what to
 * feed it. The choice lives in ZwSdUpLvService: a tap on a cell changes it there, the service
 * sends ZWSD_LUNPAN_CHANGE, and recvMsg redraws the whole view from the service. Ticked tiers take
 * another way, since saving them sends no message, so the view redraws itself. Init must settle
 * the old choice before the first drawing.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { showKind } from '../../../game/common/AwardStrip.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { ZwSdFeedItemBaseItem } from '../../cells.ts';
import { mapName, showPiece, showStarAttributes } from './shown.ts';
import type { Fodder } from './ZwSdUpLvService.ts';

const starMap = () => getInstance2('HuanYuXingPanService');
const feeding = () => getInstance2('ZwSdUpLvService');

class ZwSdFeedItem extends ZwSdFeedItemBaseItem<Fodder> {
  override dataChange(fodder: Fodder): void {
    const { item, piece } = fodder;
    const { currentNum, heldNum, selectIdArr } = feeding();
    // A piece is chosen by its id, the item by a count above zero.
    const isChosen = piece ? selectIdArr.includes(piece.id) : currentNum > 0;
    if (piece) showPiece(this.x_icon, piece.equipId);
    else showKind(this.x_icon, item);
    this.x_num.text = piece ? fillIn(T.ZWSD_TIER, [piece.classLv]) : `${currentNum}/${heldNum}`;
    // A single piece is either given or not and gets a tick. The item can be given many times and
    // gets a button that takes one back.
    this.x_tick.visible = isChosen && piece !== undefined;
    this.x_less.visible = isChosen && !piece;
    onTap(this.x_less, () => feeding().subExp(fodder));
    // A chosen piece is dropped again; an unchosen piece, or the item if any is held, is added.
    // With 5 of 5 items chosen a further tap changes nothing, as addExpVoid stops at heldNum. An
    // item that the player lacks opens its sources.
    onTap(this.x_touch, () => {
      if (piece && isChosen) feeding().subExp(fodder);
      else if (piece || heldNum) feeding().addExpVoid(fodder);
      else new PropParsingTools(item).addSource();
    });
  }
}

/** Feeds the star map on view, so that it rises. */
export class ZiWeiShenDianUpLv extends sceneView('Game2/ZiWeiShenDian/ZiWeiShenDianUpLv') {
  override init(): void {
    // On coming back the earlier choice is kept but trimmed to what is still spare; a fresh
    // opening starts with nothing chosen.
    if (this.comesBack) feeding().chooseAgain();
    else feeding().initData();
    // Boxes count from 0 and tiers from 1, so the first box stands for tier 1.
    for (const [i, box] of family(this, 'x_tier').entries()) onTap(box, () => this.#tick(i + 1));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_LUNPAN_CHANGE);
    this.addMessage(MsgCMD.ZWSD_LUNPAN_UPLV);
    this.addMessage(MsgCMD.HYXPBATTLECHANGE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // A map without a record counts as level 0 with no experience.
    const { lv = 0, exp = 0 } = starMap().getMap() ?? {};
    const { hyxpIndex: type } = starMap();
    // Gives undefined where the table has no such level. For lv + 1 that means the map is at its
    // last level.
    const rowAt = (level: number) => Table.findArrByObj('zwsdLvConfig', { type, lv: level })[0];
    const [now, next] = [rowAt(lv), rowAt(lv + 1)];
    this.x_nowLab.text = fillIn(T.ZWSD_MAP_LV, [mapName(type), lv]);
    this.x_nextLab.text = next ? fillIn(T.ZWSD_MAP_LV, [mapName(type), lv + 1]) : T.MAX_LV;
    showStarAttributes(this.x_nowList, now ?? {});
    showStarAttributes(this.x_nextList, next ?? {});
    // With 30 gained and 100 needed this shows "30/100". At the last level, or when the row names
    // no need, it shows the bare 30.
    this.x_exp.text = fillIn(T.ZWSD_EXP, [next && now?.exp ? `${exp}/${now.exp}` : exp]);
    this.x_addExp.text = fillIn(T.ZWSD_ADDS_EXP, [feeding().addExp]);
    this.x_list.setData(feeding().getArr(), ZwSdFeedItem);
    // Grey warns but doesn't block: lvUp checks the last level and an empty choice itself and
    // shows a tip.
    paintButton(this.x_upLvBtn, next && feeding().addExp > 0 ? 'yellow' : 'grey');
    const ticked = feeding().speedIdArr;
    for (const [i, tick] of family(this, 'x_tick').entries()) tick.visible = ticked.includes(i + 1);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_upLvBtn) feeding().lvUp();
    else if (target === this.x_manyBtn) feeding().chooseMany();
  }

  #tick(tier: number): void {
    const ticked = feeding().speedIdArr;
    // With tiers 1 and 2 ticked, tapping 2 leaves 1, and tapping 3 gives 1, 2 and 3. Pieces
    // already chosen stay chosen, because chooseMany is what reads the ticks.
    feeding().save(ticked.includes(tier) ? ticked.filter((it) => it !== tier) : [...ticked, tier]);
    this.recvMsg();
  }
}
registerView('ZiWeiShenDianUpLv', ZiWeiShenDianUpLv);
