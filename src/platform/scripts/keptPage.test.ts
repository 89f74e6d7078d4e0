import './index.web'

test('on a page that the browser has kept, a script that was on its way has failed and can be tried again', () => {
  const script = Object.assign(document.createElement('script'), { src: '/screen.js', onerror: jest.fn() })
  document.head.append(script)
  const show = (persisted: boolean) =>
    window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted }))
  show(false)
  expect(script.onerror).not.toHaveBeenCalled()
  show(true)
  expect(script.onerror).toHaveBeenCalledTimes(1)
})
