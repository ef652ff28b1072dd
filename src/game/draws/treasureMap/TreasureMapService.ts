import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { checkCost } from '../../common/cost.ts';
import { type Prize, revealAward } from '../../common/prize.ts';
import { boardWith } from './mapBoard.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    TREASUREMAP_AGAIN: Find;
  }
}

/** What a map has led to, and the board on which it is shown. */
export interface Find {
  award: string;
  prize: Prize;
  recruitId: number;
  awardShowArr: readonly { award: string }[];
  muBiao: number;
}

const COMPOSE = 31054;
const USE = 31055;
const tip = { tooFew: 68 } as const;

/** Maps that are made of three materials. Following one brings a prize. */
export class TreasureMapService {
  /** The treasure map's row in `propsConfig`. */
  readonly comPropId = 28;

  get map(): Readonly<Row<'propsConfig'>> | null {
    return Table.get('propsConfig', this.comPropId);
  }

  sunvoFigureCom(num: number): void {
    const { map } = this;
    if (map && checkCost(map.cost, { times: num, tip: tip.tooFew })) {
      SocketControl.send(COMPOSE, { num }, this.sunvoFigureComCall, this);
    }
  }
  sunvoFigureComCall({ cost, award }: Replies[typeof COMPOSE]): void {
    MaterilDataManager.add(award, USEIngotMsg.SUNVOFIGURE_USE);
    MaterilDataManager.sub(cost, USEIngotMsg.SUNVOFIGURE_USE);
  }

  /** Follows a map and opens a board with the prize. With `isNext`, only the board that is open already may show it. */
  useAward({ id }: Readonly<Row<'propsConfig'>>, isNext = false): void {
    if (checkCost(`${id}:${itemType.prop}:1`)) SocketControl.send(USE, { isNext }, this.useAwardCall, this);
  }
  useAwardCall({ cost, award, recruitId }: Replies[typeof USE], { isNext }: { isNext: boolean }): void {
    MaterilDataManager.add(award, USEIngotMsg.SUNVOFIGURE_USE, SILENT);
    MaterilDataManager.sub(cost, USEIngotMsg.SUNVOFIGURE_USE);
    revealAward(award, (prize) => {
      const find = { award, prize, recruitId, ...boardWith({ award }, Table.getAll('sunvoFigureConfig')) };
      if (isNext) Message.send(MsgCMD.TREASUREMAP_AGAIN, find);
      else {
        const board = makeView('TreasureMapUI', find);
        prize.playOn(board);
        getInstance('ViewControl').addSmallPanel(board);
      }
    });
  }
}
register('TreasureMapService', TreasureMapService);
