export function WSConnectStatus() {
  return null;
}
