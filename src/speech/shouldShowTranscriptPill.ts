/** What the recogniser heard is shown while it listens and once there is something final. */
export const shouldShowTranscriptPill = ({
  displayTranscript,
  isRecording,
  isLoading = false,
  isProcessing = false,
  hasFinalTranscript = false,
  hasResult = false,
}: {
  displayTranscript: string
  isRecording: boolean
  isLoading?: boolean
  isProcessing?: boolean
  hasFinalTranscript?: boolean
  hasResult?: boolean
}): boolean =>
  displayTranscript.trim() !== '' &&
  (isRecording || isLoading || isProcessing || hasFinalTranscript || hasResult)
