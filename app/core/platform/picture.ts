/** Pictures of servers, which it keeps on the phone, and animated ones. */
export { Image as Picture } from 'expo-image';
