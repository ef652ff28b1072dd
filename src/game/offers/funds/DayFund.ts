import { idsIn } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';

/** What a day of a fund pays. */
export type FundDay = Pick<Row<'activityFund128Config'>, 'id' | 'day' | 'award'>;

interface Rules {
  rows(): readonly Readonly<FundDay>[];
  isBought(): boolean;
  /** The fund's current day, from 1. */
  day(): number;
  /** Ids of the claimed rows, joined by "#". */
  claimed(): string | undefined;
  request(row: FundDay): void;
}

/** A fund is bought once, and pays on each of its days. */
export class DayFund {
  readonly rules: Rules;

  constructor(rules: Rules) {
    this.rules = rules;
  }

  getIsDraw(id: number): boolean {
    return idsIn(this.rules.claimed()).includes(id);
  }
  stateOf({ id, day }: FundDay): ClaimState {
    return claimState(this.rules.isBought() && this.rules.day() >= day, this.getIsDraw(id));
  }
  getRedPoint(row: FundDay): boolean {
    return this.stateOf(row) === 'claimable';
  }
  hasRed(): boolean {
    return this.rules.rows().some((row) => this.getRedPoint(row));
  }
  isFinished(): boolean {
    return this.rules.rows().every(({ id }) => this.getIsDraw(id));
  }
  drawAward(row: FundDay): void {
    if (this.getRedPoint(row)) this.rules.request(row);
  }
}
