interface Props {
  serviceId: number;
}

/** Today's activities of a service, for homes. It is still to be built and draws nothing. */
export function PathwayView(_props: Props) {
  return null;
}
