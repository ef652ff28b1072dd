/*
 * Works out what the next tier of a piece takes, tells whether the player can pay it, and sends
 * the request. costsOf is the common ground: the cost list, the red marks and lvUp all rest on its
 * rows. The reply goes on to HuanYuXingPanService, where the views look pieces up.
 */
import { getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { costItems } from '../../../game/common/cost.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { STAR_MAP_FEATURE, type XingChenEquipInfo } from './pieces.ts';
import type { ZiWeiShenDianEquipUpLv } from './ZiWeiShenDianEquipUpLv.ts';

/**
 * The number of the message shown when a material is short.
 */
const TOO_FEW = 21;

const starMap = () => getInstance2('HuanYuXingPanService');

/** A part of the cost of a piece's next tier. */
export interface PieceCost {
  item: string;
  needed: number;
  held: number;
}

/** Advances pieces of the star maps to their next tier. */
export class ZwSdEquipUpLvService extends BaseControl<ZiWeiShenDianEquipUpLv> {
  readonly LVUP = 33878;

  constructor() {
    super('ZiWeiShenDianEquipUpLv', STAR_MAP_FEATURE);
    addViewMsg(ViewCMD.ZWSDEQUIPUPLV, this);
  }

  /** The cost of a piece's next tier. Worn pieces and the advanced one itself don't count as material. */
  costsOf({ cost, id: own }: XingChenEquipInfo): PieceCost[] {
    // Of 4 pieces of a kind, with one worn and another being advanced, 2 count as held.
    const spare = (equipId: number) =>
      starMap()
        .getNotWearEquip(0)
        .filter((piece) => piece.equipId === equipId && piece.id !== own).length;
    // Star pieces are counted one by one through spare; for other things the item's own count is
    // enough.
    return costItems(cost).map((it) => ({
      item: it.getStr(),
      needed: it.num,
      held: it.type === itemType.starEquip ? spare(it.id) : it.myNum,
    }));
  }
  canAdvance(piece: XingChenEquipInfo): boolean {
    // The last tier is ruled out first, because `every` would accept an empty cost list.
    return piece.cost !== '0' && this.costsOf(piece).every(({ needed, held }) => held >= needed);
  }

  /**
   * Checks again by itself, as the button can be tapped when grey. The first short material is the
   * one reported. In the request, equipId carries piece.id, the number of this single piece, not
   * its kind.
   */
  lvUp(piece: XingChenEquipInfo): void {
    const short = this.costsOf(piece).find(({ needed, held }) => held < needed);
    if (short) {
      new PropParsingTools(short.item).addTip();
      TipsControl.showById(TOO_FEW);
    } else if (piece.cost !== '0') SocketControl.send(this.LVUP, { equipId: piece.id }, this.lvUpCall, this);
  }
  /**
   * The request is handed on with the reply, since it names the piece that was advanced.
   */
  lvUpCall(reply: Replies[33878], request: Requests[33878]): void {
    starMap().equipUpLv(reply, request);
  }
}
register('ZwSdEquipUpLvService', ZwSdEquipUpLvService);
