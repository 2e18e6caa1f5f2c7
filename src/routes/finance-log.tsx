/*
 * Serves the path of this name with the shared route component.
 */
import { Route } from '@/shell/frame/start/route';

export default Route;
