/*
 * Supplies the row of city 2 as sample data for both pop-ups.
 */
import { Table } from '../../../core/Table.ts';
import type { Samples } from '../../../ui/views/samples.ts';

const city = () => Table.get('activityCityConfig', 2)!;

export const samples: Samples = { FireCityChallenge: city, FireCityOpenAward: city };
