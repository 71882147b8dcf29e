import { assetBucket, wpRoot } from '../core/config/servers';

// What is shown where the server has no picture.
export const defaultGroupImg = `${assetBucket}/static/defaultGroup.jpeg`;
export const assistantImg = `${assetBucket}/support/quelmo-ai.png`;
export const supportImg = `${wpRoot}/SupportDefault.png`;
