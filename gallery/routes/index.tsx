/*
 * Shows the gallery as the index route.
 */
import { Gallery } from '../gallery';

export default function Index() {
  return <Gallery />;
}
