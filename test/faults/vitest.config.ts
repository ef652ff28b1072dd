/*
 * Builds the vitest configuration of the fault runs from the shared areaTests.
 */
import { areaTests } from '../support/areaTests.ts';

export default areaTests('faults');
