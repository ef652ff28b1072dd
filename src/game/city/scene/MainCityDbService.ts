import { ObjectPool } from '../../../core/ObjectPool.ts';
import { register } from '../../../core/registry.ts';
import type { DB } from '../../../ui/widgets/DB.ts';
import { birthPoints, midRandomArr, type Point, type Rectangle, randomArr, routes } from './routes.ts';

/** How a walker looks: 1 is a swordsman, 2 a priest, 3 a woman, 0 any of them. */
export type Kind = 0 | 1 | 2 | 3;
const sources = { 1: 'MainCity/nan1.sk', 2: 'MainCity/nan2.sk', 3: 'MainCity/nvjuese.sk' } as const;
const kindsByIndex: readonly Kind[] = [3, 2, 1, 3];

export interface PersonInfo {
  index: number;
  sex: Kind;
  chushengArr: Point;
  /** The points of the walker's route. */
  LuXian: readonly Point[];
  /** Whether the walker is far away, behind the buildings. */
  isSuoFang: boolean;
}

/** The special walker, who strolls before the palace. */
export const SPECIAL = 99;
const FIRST_FAR = 4;

/** The people who walk about in the city, and where each was when the player left the city. */
export class MainCityDbService {
  PersonArr: PersonInfo[] = [];
  /** Where each walker was, by his index. */
  saveDbMsg = new Map<number, Point>();
  /** The figures of the walkers on the screen, in the order of their indexes, with the special one last. */
  pushList: DB[] = [];
  midRandomArr!: Rectangle;
  randomArr!: readonly Rectangle[];

  constructor() {
    this.init();
  }
  init(): void {
    this.midRandomArr = midRandomArr;
    this.randomArr = randomArr;
    this.saveDbMsg.clear();
    this.PersonArr = routes.map((route, index) => {
      const birth = this.getChuShengPostionByIndex(index);
      return {
        index,
        sex: this.getSexByIndex(index),
        chushengArr: birth,
        LuXian: [birth, ...route],
        isSuoFang: index >= FIRST_FAR,
      };
    });
  }

  getChuShengPostionByIndex(index: number): Point {
    return birthPoints[index] ?? [0, 0];
  }
  getSexByIndex(index: number): Kind {
    return kindsByIndex[index] ?? 0;
  }
  getDbSkSource(sex: Kind = 1): { source: string; type: Exclude<Kind, 0> } {
    const type = sex || ((1 + Math.floor(Math.random() * 3)) as 1 | 2 | 3);
    return { source: sources[type], type };
  }

  /** The player leaves the city: everybody stays where he is until the next visit. */
  removeDB(): void {
    for (const [index, db] of this.pushList.entries()) {
      this.removeSaveDbMsg(db, index);
      ObjectPool.push(db);
    }
    this.pushList = [];
  }
  removeSaveDbMsg({ x, y }: DB, index: number): void {
    this.saveDbMsg.set(index === this.PersonArr.length ? SPECIAL : index, [Math.floor(x), Math.floor(y)]);
  }
}
register('MainCityDbService', MainCityDbService);
