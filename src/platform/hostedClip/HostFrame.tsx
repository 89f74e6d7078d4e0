import { useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { getFrameAddress, listen } from './hostMessages'
import type { HostedClipProps } from './types'
import { useHostPlayer } from './useHostPlayer'

/** The host lets its player be shown by pages with an address only. */
const ORIGIN = 'https://localhost'

const getPage = (clipId: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, iframe { margin: 0; width: 100%; height: 100%; border: 0; background: #000; overflow: hidden }</style>
<iframe id="clip" allow="autoplay; encrypted-media" src="${getFrameAddress(clipId, ORIGIN)}"></iframe>
<script>
  const clip = document.getElementById('clip')
  window.tell = (message) => clip.contentWindow.postMessage(message, '*')
  clip.onload = () => window.tell('${listen}')
  window.onmessage = ({ source, data }) => source === clip.contentWindow && window.ReactNativeWebView.postMessage(data)
</script>`

/** A clip of the video host. Touches go through it. */
export function HostFrame(props: HostedClipProps) {
  const view = useRef<WebView<object>>(null)
  const send = useCallback(
    (message: string) =>
      view.current?.injectJavaScript(`window.tell && window.tell(${JSON.stringify(message)}); true`),
    [],
  )
  const receive = useHostPlayer(props, send)

  return (
    <View style={styles.clip}>
      <WebView
        ref={view}
        source={{ html: getPage(props.clipId), baseUrl: ORIGIN }}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        scrollEnabled={false}
        onMessage={({ nativeEvent }) => receive(nativeEvent.data)}
        style={styles.page}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  clip: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  page: { flex: 1, backgroundColor: '#000000' },
})
