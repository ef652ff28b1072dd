/** The events of the city, as the server's records and the design tables describe them. */
import { idsIn, ParseData3 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row, UserIncidentInfo } from '../../../schema/types.ts';

export const eventType = { battle: 1, question: 2, store: 3, exchange: 4 } as const;

/** The values of a request's `answer` for events that aren't questions. */
export const action = { take: 1, giveUp: 2 } as const;

export type GoodsRow = Readonly<Row<'incidentStoreConfig'>>;

type Content =
  | { type: typeof eventType.battle; data: Readonly<Row<'incidentBattleConfig'>> }
  | { type: typeof eventType.question; data: Readonly<Row<'incidentAnswerConfig'>> }
  | { type: typeof eventType.exchange; data: Readonly<Row<'incidentExchangeConfig'>> }
  | { type: typeof eventType.store; data: readonly GoodsRow[]; endTime: number };

export type CityEvent = Content & { id: number; award: string };
export type EventOf<Type extends CityEvent['type']> = Extract<CityEvent, { type: Type }>;

/** How a battle or a question has ended. The award is credited already. */
export interface Outcome {
  isSuccess: boolean;
  award: string;
  /** The chosen option of a question. */
  answer: number;
}

export interface Option {
  /** The answer's place in the table's list, from 1. */
  id: number;
  name: string;
}

/** Null for an event that the tables don't know. */
export function eventOf({ id, type, typeData, time, award }: UserIncidentInfo): CityEvent | null {
  const known = <Data>(data: Data | null) => data && { id, award, data };
  switch (type) {
    case eventType.battle: {
      const event = known(Table.get('incidentBattleConfig', typeData));
      return event && { ...event, type };
    }
    case eventType.question: {
      const event = known(Table.get('incidentAnswerConfig', typeData));
      return event && { ...event, type };
    }
    case eventType.exchange: {
      const event = known(Table.get('incidentExchangeConfig', typeData));
      return event && { ...event, type };
    }
    case eventType.store:
      return {
        id,
        type,
        award,
        endTime: Number(time),
        data: Table.findArr('incidentStoreConfig', 'id', idsIn(typeData)),
      };
    default:
      return null;
  }
}

export function shuffled<T>(things: readonly T[], random: () => number): T[] {
  const left = [...things];
  return things.flatMap(() => left.splice(Math.floor(random() * left.length), 1));
}

/** All answers, in a random order. */
export const getQuestions = (answers: string, random: () => number): Option[] =>
  shuffled(
    ParseData3(answers).map((name, index) => ({ id: index + 1, name })),
    random,
  );

/** What the person in the city says after a battle or a question; empty if the table has no such words. */
export function getQuestionText(txt: string, isSuccess: boolean): string | undefined {
  const [good, bad = ''] = ParseData3(txt);
  return good && (isSuccess ? good : bad);
}
