export { seededRandom } from '../server/random';
