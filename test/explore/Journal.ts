import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { allScenes, namedInCode, SCENES_FILE } from '../scenes/coverage.ts';

type Sort = 'error' | 'bad text' | 'stuck' | 'warning';

interface Finding {
  sort: Sort;
  what: string;
  times: number;
  /** The last steps before the finding first came up. */
  after: string[];
}

/** All that the explorer has done and found. */
export class Journal {
  readonly reached = new Set<string>();
  readonly trail: string[] = [];
  readonly figures = { taps: 0, drags: 0, cuts: 0, 'sign-ins': 0, comparisons: 0 };
  readonly #findings = new Map<string, Finding>();

  get count(): number {
    return this.#findings.size;
  }
  /** Warnings alone are no failure. */
  get hasFailed(): boolean {
    return this.count > this.#countOf('warning');
  }

  /** Notes a finding. The first of its kind is printed at once, and gives true. */
  note(sort: Sort, what: string): boolean {
    const key = sort + what.split('\n')[0]!.replace(/\d+/g, '');
    const finding = this.#findings.get(key) ?? { sort, what, times: 0, after: this.trail.slice(-8) };
    this.#findings.set(key, finding);
    if (++finding.times > 1) return false;
    console.log(`tap ${this.figures.taps}, ${describe(finding)}`);
    return true;
  }

  /** Prints the findings, and leaves them in the folder together with all taps. */
  report(folder: string, heading: string): void {
    const scenes = allScenes();
    const missed = scenes.filter((it) => !this.reached.has(it));
    const inCode = namedInCode(missed);
    const lines = [
      ...[...this.#findings.values()].map(describe),
      `${heading}: ${this.#summary(scenes.length, inCode.length)}`,
    ];
    writeFileSync(join(folder, 'report.txt'), [`Not reached: ${missed.join(' ')}`, ...lines, ''].join('\n'));
    writeFileSync(join(folder, 'taps.txt'), `${this.trail.join('\n')}\n`);
    writeFileSync(join(folder, SCENES_FILE), [...this.reached].join('\n'));
    console.log(lines.join('\n'));
  }
  #summary(scenes: number, missed: number): string {
    const { size } = this.reached;
    const count = (sort: Sort) => this.#countOf(sort);
    return [
      Object.entries(this.figures)
        .map(([name, n]) => `${n} ${name}`)
        .join(', '),
      `${size} of ${scenes} scenes reached (code names ${size + missed})`,
      `${count('error')} errors, ${count('bad text')} bad texts, ${count('stuck')} stuck, ${count('warning')} warnings`,
    ].join('; ');
  }
  #countOf(sort: Sort): number {
    return [...this.#findings.values()].filter((it) => it.sort === sort).length;
  }
}

const describe = ({ sort, what, times, after }: Finding): string =>
  `${sort}, ${times} times: ${what}\n  after: ${after.join('\n         ')}`;
